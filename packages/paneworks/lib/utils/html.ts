import { keepButton } from "./focus";

const ENTITIES: Record<string, string> = {
	"&": "&amp;",
	"<": "&lt;",
	">": "&gt;",
	'"': "&quot;",
	"'": "&#39;",
};

/** Text that is markup of our own; any other text is shown letter for letter. */
export class Markup {
	readonly #text: string;

	constructor(text: string) {
		this.#text = text;
	}

	toString(): string {
		return this.#text;
	}
}

/** What a view can show: a text, or markup of our own. */
export type Content = string | Markup;

type Value = Content | number | boolean | null | undefined | Value[];

/**
 * Builds markup and escapes every value that isn't markup itself. Lists are
 * joined; null, undefined and booleans leave nothing.
 *
 *     html`<li class="${name}">${label}</li>`
 */
export function html(
	strings: TemplateStringsArray,
	...values: Value[]
): Markup {
	return new Markup(String.raw({ raw: strings }, ...values.map(toMarkup)));
}

/**
 * The one exception to the escaping: a text of the app's own that holds markup, a
 * message for example. Never for anything that came from outside.
 */
export function ownMarkup(text: string): Markup {
	return new Markup(text);
}

export function escapeText(text: string): string {
	return text.replace(
		/[&<>"']/g,
		(character) => ENTITIES[character] ?? character,
	);
}

/**
 * Shows the content in the element, in place of what is there. The focus stays on a button
 * that is only drawn anew.
 */
export function setContent(element: Element, content: Content): void {
	const returnFocus = keepButton(element);
	if (content instanceof Markup) element.innerHTML = String(content);
	else element.textContent = content;
	returnFocus?.();
}

/** Adds the content to what is there: behind it, unless a place is given. */
export function addContent(
	element: Element,
	content: Content,
	place: InsertPosition = "beforeend",
): void {
	if (content instanceof Markup)
		element.insertAdjacentHTML(place, String(content));
	else element.insertAdjacentText(place, content);
}

/** Makes the one element that the markup describes. */
export function buildElement(markup: Markup): HTMLElement {
	const holder = document.createElement("template");
	holder.innerHTML = String(markup);
	const element = holder.content.firstElementChild;
	if (element instanceof HTMLElement) return element;
	throw new Error(`There is no element in "${markup}"`);
}

function toMarkup(value: Value): string {
	if (value instanceof Markup) return String(value);
	if (Array.isArray(value)) return value.map(toMarkup).join("");
	if (typeof value === "string") return escapeText(value);
	return typeof value === "number" ? String(value) : "";
}
