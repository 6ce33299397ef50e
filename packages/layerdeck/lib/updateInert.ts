import type { StackEntry } from "./StackView";

/**
 * Makes covered views inert, so that neither keys nor screen readers reach them. The first
 * `base` views stand side by side and don't cover each other. A view with a higher z-index
 * than all views that came after it, such as the toasts, stays usable.
 */
export function updateInert(stack: readonly StackEntry[], base: number): void {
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
