import { keepButtonFocus } from "./focus";

const ENTITIES: Record<string, string> = {
	"&": "&amp;",
	"<": "&lt;",
	">": "&gt;",
	'"': "&quot;",
	"'": "&#39;",
};

/** A text that is markup. Any other text is shown as it is written. */
export class Markup {
	readonly #text: string;

	constructor(text: string) {
		this.#text = text;
	}

	toString(): string {
		return this.#text;
	}
}

/** The content of a view: a text or markup. */
export type Content = string | Markup;

type Value = Content | number | boolean | null | undefined | Value[];

/**
 * Builds markup, and escapes every value that isn't markup itself. The items of a list
 * are joined. Null, undefined and booleans add nothing.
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
 * Makes markup from a text of the app itself, such as a message. Never use it for a text from
 * outside.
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
 * Replaces the content of an element. When a button in it has the focus, the same button of
 * the new content gets it.
 */
export function setContent(element: Element, content: Content): void {
	const returnFocus = keepButtonFocus(element);
	if (content instanceof Markup) element.innerHTML = String(content);
	else element.textContent = content;
	returnFocus?.();
}

/** Adds the content to an element, by default at its end. */
export function addContent(
	element: Element,
	content: Content,
	place: InsertPosition = "beforeend",
): void {
	if (content instanceof Markup)
		element.insertAdjacentHTML(place, String(content));
	else element.insertAdjacentText(place, content);
}

/** Creates the element that the markup describes. */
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
