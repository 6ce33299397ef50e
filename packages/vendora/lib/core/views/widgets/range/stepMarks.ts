import { type Content, Markup, setContent } from "paneworks";

/** The marks between the handles, beside them, at the ends, and under the handles. */
export type StepKind = "inner" | "outer" | "bound" | "handler";

export interface StepOptions {
	/** Markup that fills the marks; a plain text only says that there are some. */
	stepIndicatorInner: Content;
	stepIndicatorOuter: Content;
	stepIndicatorShow: StepKind[];
}

interface Range {
	/** The positions of the first and the last value. */
	bounds: [first: number, last: number];
	/** Those of the handles. */
	selected: [low: number, high: number];
}

/** Marks every value on the track, as far as its kind is wanted. */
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

/** A mark takes part in all kinds that are needed for it to show. */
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
