import { type Content, Markup, setContent } from "paneworks";

/** Marks between the handles, outside of them, at both ends of the track, and under the handles. */
export type StepKind = "inner" | "outer" | "bound" | "handler";

export interface StepOptions {
	/** Markup to fill the marks with. A plain text only switches the marks on. */
	stepIndicatorInner: Content;
	stepIndicatorOuter: Content;
	stepIndicatorShow: StepKind[];
}

interface Range {
	/** The positions of the first and the last value. */
	bounds: [first: number, last: number];
	/** The positions of the handles. */
	selected: [low: number, high: number];
}

/** Creates a mark for every value. Those whose kind isn't in `stepIndicatorShow` are hidden. */
export function createStepMarks(
	{ bounds, selected }: Range,
	options: StepOptions,
): HTMLElement[] {
	const { stepIndicatorInner: inner, stepIndicatorOuter: outer } = options;
	if (!inner && !outer) return [];
	const [first, last] = bounds;
	return Array.from({ length: last - first + 1 }, (_, step) => {
		const index = first + step;
		const mark = document.createElement("span");
		mark.className = "ui-range-slider-step";
		mark.dataset.index = String(index);
		mark.style.setProperty("--at", String(step / (last - first)));
		const { kind, needed } = describe(index, { bounds, selected });
		mark.hidden = !needed.every((name) =>
			options.stepIndicatorShow.includes(name),
		);
		mark.classList.add(`ui-range-slider-step-${kind}`);
		const content = kind === "inner" ? inner : outer;
		if (content instanceof Markup) setContent(mark, content);
		return mark;
	});
}

/** The kind of a mark, and all kinds that must be in `stepIndicatorShow` for it to be visible. */
function describe(index: number, { bounds, selected }: Range) {
	const [low, high] = selected;
	const isBound = bounds.includes(index);
	const isHandle = selected.includes(index);
	const kind = index >= low && index <= high ? "inner" : "outer";
	const needed: StepKind[] = isHandle && !isBound ? [] : [kind];
	if (isBound) needed.push("bound");
	if (isHandle) needed.push("handler");
	return { kind, needed };
}
