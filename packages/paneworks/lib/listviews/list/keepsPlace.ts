import type { Model } from "modelbase";

/**
 * Whether a list that is given its items anew can stay where it is: what lies before
 * the first item in view is the same, and so is that item, unless just it has gone.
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
