import { type Markup, ownMarkup, setContent } from "paneworks";

const contents = new WeakMap<Element, string>();

/**
 * Fills an element where something has changed. What is the same stays: a finger may be on
 * it. The focus stays on its button, by which she has just chosen.
 */
export function refill(
	elements: Iterable<HTMLElement>,
	...parts: Markup[]
): void {
	const markup = parts.join("");
	for (const element of elements) {
		if (contents.get(element) === markup) continue;
		contents.set(element, markup);
		const { activeElement } = document;
		const chosen = element.contains(activeElement)
			? activeElement?.getAttribute("value")
			: undefined;
		setContent(element, ownMarkup(markup));
		for (const button of element.querySelectorAll("button"))
			if (button.value === chosen) button.focus({ preventScroll: true });
	}
}
