/*
 * Shows an optional heading above an optional text, both passed through richText; a field that is
 * empty adds no element, so no blank space is kept for it.
 */
import { html, type Markup } from "paneworks";
import { richText } from "../../../core/helpers/richText";
import BaseFidelityPageWidgetView from "./BaseFidelityPageWidgetView";

export default class FidelityTextWidgetView extends BaseFidelityPageWidgetView {
	override addClass(): string {
		return "fidelity-text-widget-view";
	}

	override template(): Markup {
		const title = this.model.getText("title");
		const text = this.model.getText("text");
		return html`
${title && html`<h2 class="heading">${richText(title)}</h2>`}
${text && html`<div class="rich-text">${richText(text)}</div>`}`;
	}
}
