import type { StackEntry } from "./StackView";

/**
 * Takes what lies behind another view out of reach of keys and screen readers. The first `base` views
 * stand side by side. What lies on a higher layer than all that came over it, as toasts
 * do, stays within reach.
 */
export function guard(stack: readonly StackEntry[], base: number): void {
	const views = stack.map(({ view: { el } }, index) => ({
		el,
		layer: Number.parseInt(getComputedStyle(el).zIndex, 10) || 0,
		index,
		covers: index >= base || el.role === "dialog",
	}));
	for (const { el, layer, index } of views) {
		const isBehind = views.some(
			(other) =>
				other.covers &&
				(other.layer > layer || (other.layer === layer && other.index > index)),
		);
		if (el.inert !== isBehind) el.inert = isBehind;
	}
}
