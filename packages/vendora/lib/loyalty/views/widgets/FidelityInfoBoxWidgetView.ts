/*
 * Draws a box with an optional title, and fills it with those items of the model's body that the
 * current customer may see. The template makes only the empty box; onRender adds the items at the
 * first render. A single item goes straight into the box, while several become slides of a
 * carousel with arrows and bullets below.
 */
import {
	addContent,
	CarouselView,
	html,
	type Markup,
	setContent,
} from "paneworks";
import { newDiv } from "../../../core/helpers/dom";
import { richText } from "../../../core/helpers/richText";
import type { Attributes } from "../../../core/records/CoreModel";
import BaseFidelityPageWidgetView, {
	readUsers,
} from "./BaseFidelityPageWidgetView";
import { readButtons } from "./buttons";
import "./FidelityInfoBoxWidgetView.css";

const BUTTON_FIELDS = [
	"buttonText1",
	"buttonAction1",
	"buttonText2",
	"buttonAction2",
];

/** A box with information. Several items stand side by side, to be swiped. */
export default class FidelityInfoBoxWidgetView extends BaseFidelityPageWidgetView {
	override addClass(): string {
		return "fidelity-info-box-widget-view";
	}

	override template(): Markup {
		const title = this.model.getText("title");
		const hasBorder = this.model.get("border");
		return html`
<div class="box js-box ${hasBorder && "border"}">
	${title && html`<h1 class="heading">${richText(title)}</h1>`}
</div>`;
	}

	/**
	 * The box gets the background colour that the editors have chosen. The space around the box gets
	 * it, too, when the part is wide.
	 */
	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		const box = this.el.querySelector<HTMLElement>(".js-box");
		// Later renders stop here, since another pass over the same box would add the items a
		// second time.
		if (rendered || !box) return;
		if (!this.wide) this.el.style.removeProperty("--background-color");
		box.style.backgroundColor = this.backgroundColor;
		const found = this.#findItems();
		// One item without any button field is enough. An item with only a buttonText1 doesn't
		// count as a remark, although readButtons makes no button from it.
		const isRemark = found.some(
			(item) => !BUTTON_FIELDS.some((name) => item[name]),
		);
		box.classList.toggle("remark", isRemark && !this.model.getText("title"));
		const items = found.map(describeItem);
		if (items.length > 1) this.#showSlides(items, box);
		else addContent(box, html`${items}`);
	}

	/**
	 * An item that names no users of its own falls back to those of the whole widget.
	 */
	#findItems(): Attributes[] {
		return this.model
			.getList("body")
			.filter(({ visibleForUsers }) =>
				BaseFidelityPageWidgetView.isVisibleForUsers(
					readUsers(visibleForUsers) ?? this.users,
				),
			);
	}

	/** Screen readers skip the arrows, because the slides can be reached without them. */
	#showSlides(items: Markup[], box: HTMLElement): void {
		const carousel = new CarouselView();
		this.showSubView("carousel", carousel, box);
		for (const item of items) setContent(newDiv({}, carousel.el), item);
		const bar = newDiv({ className: "slides" }, box);
		const previous = createArrow("left", () => carousel.previous());
		const next = createArrow("right", () => carousel.next());
		bar.append(previous, carousel.bullets, next);
		// An arrow is disabled at its end of the row: with three items, the left one at index 0
		// and the right one at index 2. The first call is made by hand, because the carousel
		// hasn't reported a change yet.
		const update = () => {
			previous.disabled = carousel.index === 0;
			next.disabled = carousel.index === items.length - 1;
		};
		update();
		this.listenTo(carousel, "change", update);
	}
}

function describeItem(item: Attributes): Markup {
	// Each line break starts a new paragraph, so "a\nb" gives two. An item without a text gives
	// none.
	const lines = item.text ? String(item.text).split("\n") : [];
	return html`
${item.title && html`<h2>${richText(String(item.title))}</h2>`}
${lines.map((line) => html`<p>${richText(line)}</p>`)}
${readButtons(item).map(({ text, action }) => html`<p><button type="button" class="inline-button js-action" data-action="${action}">${text}</button></p>`)}`;
}

function createArrow(
	side: "left" | "right",
	onclick: () => void,
): HTMLButtonElement {
	const arrow = document.createElement("button");
	setContent(arrow, html`<i class="icon-arrow-${side}"></i>`);
	// The type keeps the arrow from submitting a form, and the tab index takes it out of the
	// keyboard's order.
	return Object.assign(arrow, {
		type: "button",
		tabIndex: -1,
		ariaHidden: "true",
		onclick,
	});
}
