/*
 * Builds an optional title, an optional text and a row of buttons from the fields of the model.
 * The row is left out when readButtons finds no complete pair of text and action.
 */
import { html, type Markup } from "paneworks";
import { richText } from "../../../core/helpers/richText";
import BaseFidelityPageWidgetView from "./BaseFidelityPageWidgetView";
import { readButtons } from "./buttons";
import "./FidelityCtaWidgetView.css";

/** An invitation with up to two buttons, of which the first stands out. */
export default class FidelityCtaWidgetView extends BaseFidelityPageWidgetView {
	override addClass(): string {
		return "fidelity-cta-widget-view";
	}

	override template(): Markup {
		const { attributes } = this.model;
		const [title, text] = ["title", "text"].map((name) =>
			this.model.getText(name),
		);
		// The index counts the buttons that are left, not the numbers of the fields: when only the
		// second pair is filled in, its button gets the important look.
		const buttons = readButtons(attributes).map(
			({ text, action }, index) => html`
<button type="button" class="${index === 0 ? "important-button" : "outline-button"} block-button js-action" data-action="${action}">${text}</button>`,
		);
		return html`
${title && html`<h2 class="title">${richText(title)}</h2>`}
${text && html`<div class="rich-text">${richText(text)}</div>`}
${buttons.length > 0 && html`<div class="buttons">${buttons}</div>`}`;
	}
}
