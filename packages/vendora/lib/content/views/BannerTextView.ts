/*
 * Puts the title, if there is one, above the rich text at the first render, and leaves the text
 * itself to the inherited addRichText.
 */
import { newElement } from "../../core/helpers/dom";
import RichTextBannerView from "./RichTextBannerView";
import "./BannerTextView.css";

/** A title and a text to be read. */
export default class BannerTextView extends RichTextBannerView {
	override onRender(rendered: boolean): void {
		if (rendered) return;
		const textContent = this.model.getText("title");
		if (textContent)
			newElement("h2", { className: "title", textContent }, this.el);
		this.addRichText(this.el);
	}
}
