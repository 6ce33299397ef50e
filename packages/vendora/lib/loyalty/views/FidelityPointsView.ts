/*
 * Turns a price into a sentence about the points it earns, next to a button that opens the loyalty
 * card's page. Rendering works the points out anew from the current price and sale flag. A price
 * that is an object is listened to, so its changes render the view again, while a new plain amount
 * has to come through the setter.
 */
import type { EventTable } from "modelbase";
import { BaseView, type BaseViewOptions, html, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { formatPoints } from "../../core/helpers/currency";
import FidelityCardController from "../FidelityCardController";
import { getFidelityPointsFromPrice } from "../fidelityPoints";
import "./FidelityPointsView.css";

type Price = Parameters<typeof getFidelityPointsFromPrice>[0];

interface FidelityPointsOptions extends BaseViewOptions {
	/** An amount, or the record of a product's price, whose changes the view follows. */
	price?: Price;
	/** Whether an amount is a reduced price. The record of a price knows that itself. */
	sale?: boolean;
}

/** Tells how many points a price earns, with a button to the loyalty card. */
export default class FidelityPointsView extends BaseView<FidelityPointsOptions> {
	sale = this.options.sale === true;
	price = this.options.price;

	constructor(options?: FidelityPointsOptions) {
		super(options);
		this.debounce("onOpenFidelityCardClick");
		this.attachEvents();
	}

	override addClass(): string {
		return "fidelity-points";
	}

	override events(): EventTable {
		return { "click .js-open-fidelity-card": "onOpenFidelityCardClick" };
	}

	/**
	 * The frame is built on the first render alone. Later ones replace just the label, so the
	 * button stays in place.
	 */
	override onRender(rendered: boolean): void {
		if (!rendered)
			setContent(
				this.el,
				html`
<img src="assets/img/fidelity_card.svg" width="56" height="36" alt="">
<span><span class="js-label"></span> <button type="button" class="inline-button js-open-fidelity-card">${l("FIDELITY_CARD->FIDELITY_CARD")}</button></span>`,
			);
		const earned = getFidelityPointsFromPrice(this.price, this.sale);
		const points = formatPoints(earned);
		const text = l("FIDELITY_CARD->REWARD_POINTS_AMOUNT", { points });
		const amount = l("FIDELITY_CARD->POINTS_AMOUNT", { amount: points });
		// The sentence must contain the amount word for word, since it is cut there to make that
		// part bold. For 1249 points, "Worth 1.249 Points" and what follows is cut into "Worth ",
		// the bold "1.249 Points" and the rest.
		const [before, after] = text.split(amount);
		for (const label of this.$(".js-label"))
			setContent(label, html`${before}<b>${amount}</b>${after}`);
	}

	attachEvents(): void {
		const { price } = this;
		if (isFollowed(price)) this.listenTo(price, "change", this.render);
	}

	setSale(sale: boolean): void {
		this.sale = sale;
		this.render();
	}

	setPrice(price: Price): void {
		// Without this, a change to the replaced record would still render the view.
		if (isFollowed(this.price)) this.stopListening(this.price);
		this.price = price;
		this.attachEvents();
		this.render();
	}

	onOpenFidelityCardClick(): void {
		FidelityCardController.openFidelityCardPage(this.getState());
	}
}

function isFollowed(price: Price) {
	// The typeof of null is "object" too, and null has no events to listen to.
	return typeof price === "object" && price !== null;
}
