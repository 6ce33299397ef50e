import { View } from "modelbase";
import type BaseView from "../../BaseView";
import { type Content, html, Markup, setContent } from "../../utils/html";

/** A view, an element, or a jQuery object. */
export type ElementSource = View | HTMLElement | ArrayLike<HTMLElement>;

export function elementOf(
	source: ElementSource | null | undefined,
): HTMLElement | undefined {
	if (!source) return undefined;
	if (source instanceof View) return source.el;
	return source instanceof HTMLElement ? source : source[0];
}

/** Shows the content in a part of the bar. A view becomes a child of the bar. */
export function fill(
	bar: BaseView,
	part: HTMLElement,
	content: ElementSource | Content,
): void {
	if (typeof content === "string") {
		setContent(part, html`<span>${content}</span>`);
	} else if (content instanceof Markup) {
		setContent(part, content);
	} else {
		part.append(elementOf(content) ?? "");
		renderChild(bar, content);
	}
}

export function renderChild(bar: BaseView, child: unknown): void {
	if (!(child instanceof View)) return;
	bar.addSubView(child.cid, child);
	child.render();
}
