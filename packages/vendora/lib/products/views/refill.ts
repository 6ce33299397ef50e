import { type Markup, ownMarkup, setContent } from "paneworks";

const contents = new WeakMap<Element, string>();

/** Fills an element where something has changed. What is the same stays: a finger may be on it. */
export function refill(
	elements: Iterable<HTMLElement>,
	...parts: Markup[]
): void {
	const markup = parts.join("");
	for (const element of elements) {
		if (contents.get(element) === markup) continue;
		contents.set(element, markup);
		setContent(element, ownMarkup(markup));
	}
}
