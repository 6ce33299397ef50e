/*
 * Draws a button with the banner's title and puts the rich text after it in the same block. A tap
 * goes through the event table to a debounced handler, which toggles the block in the next
 * animation frame.
 */
import type { EventTable } from "modelbase";
import { requestNextAnimationFrame } from "paneworks";
import { newDiv, newElement } from "../../core/helpers/dom";
import { toggleAccordion } from "../../core/views/toggleAccordion";
import type { BannerViewOptions } from "./BannerView";
import RichTextBannerView from "./RichTextBannerView";
import "./BannerAccordionView.css";

/** A title; a tap on it shows or hides the text below. */
export default class BannerAccordionView extends RichTextBannerView {
	constructor(options: BannerViewOptions) {
		super(options);
		this.debounce("onAccordionClick");
	}

	override events(): EventTable {
		return { ...super.events(), "click .js-accordion": "onAccordionClick" };
	}

	override onRender(rendered: boolean): void {
		// The code below appends to the element, so a second run would add a second accordion.
		if (rendered) return;
		const accordion = newDiv({ className: "accordion" }, this.el);
		newElement(
			"button",
			{
				type: "button",
				className: "banner-title accordion-title js-accordion",
				ariaExpanded: "false",
				textContent: this.model.getText("title"),
			},
			accordion,
		);
		this.addRichText(accordion);
	}

	onAccordionClick({ currentTarget }: JQuery.TriggeredEvent): void {
		// The element is taken from the event at once, and the later frame no longer depends on
		// the event.
		requestNextAnimationFrame(() => toggleAccordion(currentTarget));
	}
}
