import type { Model } from "modelbase";

/**
 * Whether a list can keep its scroll position after it got new items. It can when the items
 * before the first visible one are the same, and so is this one, or only this one has gone.
 */
export default function keepsPlace(
	last: Model[],
	models: Model[],
	firstInView: number,
): boolean {
	const isSame = (old: Model | undefined, index: number) =>
		idOf(old) === idOf(models[index]);
	return (
		last.slice(0, firstInView).every(isSame) &&
		[last[firstInView], last[firstInView + 1]].some((old) =>
			isSame(old, firstInView),
		)
	);
}

function idOf(model: Model | undefined): unknown {
	return model?.id ?? model?.cid;
}
