/*
 * Shows the single picture that the model names; the empty alt makes screen readers pass over it
 * as decoration.
 */
import { html, type Markup } from "paneworks";
import BaseFidelityPageWidgetView from "./BaseFidelityPageWidgetView";
import "./FidelityImageWidgetView.css";

export default class FidelityImageWidgetView extends BaseFidelityPageWidgetView {
	override addClass(): string {
		return "fidelity-image-widget-view";
	}

	override template(): Markup {
		return html`<img src="${this.model.getText("imageUrl")}" alt="">`;
	}
}
