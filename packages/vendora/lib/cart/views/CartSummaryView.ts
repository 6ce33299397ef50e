/*
 * Shows what a cart or an order costs, line by line, and offers the button that leads to the
 * checkout. The first render sets the markup, and each later one refills its named parts from the
 * bill. The type option chooses between the cart and the order; discounts and totals are then
 * written the same way for both. Optional lines are hidden by passing null as their value. The
 * button only raises "checkout" and leaves the next step to the listener, which can call endPause
 * to accept another tap at once.
 */
import context from "ambientbox";
import type { Collection, EventTable } from "modelbase";
import { type BaseViewOptions, html, setContent } from "paneworks";
import { isRecent } from "platform/isRecent";
import { findMethod } from "../../checkout/payment/methods";
import { amountDue } from "../../checkout/payment/priceOf";
import { l } from "../../core/country/localizations";
import { formatMoney } from "../../core/helpers/currency";
import { amountOf, type Money } from "../../core/helpers/money";
import CoreView from "../../core/views/CoreView";
import ViewParts from "../../core/views/ViewParts";
import { writeDelivery, writeDiscount, writeMoney } from "./amounts";
import type { Bill, BillAttributes } from "./bill";
import cart_summary from "./cart_summary";
import { paint } from "./paint";
import "./CartSummaryView.css";

export interface CartSummaryViewOptions extends BaseViewOptions {
	model: Bill;
	/** The lines of the cart. An order needs none here, because its lines don't change. */
	collection?: Collection;
	type?: "cart" | "thankyou-page";
	/** Whether the gift cards that pay for the cart are listed. */
	giftCard?: boolean;
}

/**
 * How long further taps on the button are ignored after one that counted.
 */
const TAP_PAUSE_MS = 2000;

/** The total of a cart or an order, with the amounts that it is made of. Raises "checkout". */
export default class CartSummaryView extends CoreView<CartSummaryViewOptions> {
	declare model: Bill;
	readonly #parts = new ViewParts(this.el);
	/** When the last tap has counted. */
	#lastTap = 0;

	constructor(options: CartSummaryViewOptions) {
		super(options);
		const { model, collection } = this;
		this.el.classList.toggle("thankyou-page", this.#isOrder());
		if (collection) this.listenTo(collection, "add", this.render);
		// Of the bill's attributes, only these two cause a redraw here. The other amounts are read
		// afresh in that redraw.
		this.listenTo(
			model,
			"change:totalPrice change:remainingToPay",
			this.render,
		);
		// These are the promotion lists on the model, not the attribute productDiscounts, which
		// holds the money of a coupon.
		for (const promotions of [model.productDiscounts, model.orderDiscounts])
			this.listenTo(promotions, "change", this.render);
		this.listenTo(
			context.pubsub,
			"auth:login auth:logout",
			this.changeButtonCheckoutLabel,
		);
	}

	override defaults() {
		return { ...super.defaults(), type: "cart" as const, giftCard: false };
	}

	override addClass(): string {
		return "cart-summary";
	}

	override events(): EventTable {
		return { "click .js-checkout": "onCheckout" };
	}

	override onRender(rendered: boolean): void {
		// Has to come first, because the steps below write into the parts of this markup.
		if (!rendered) setContent(this.el, cart_summary());
		this.changeButtonCheckoutLabel();
		if (this.#isOrder()) this.#renderOrder();
		else this.#renderCart();
		this.#renderDiscounts();
		this.#renderTotals();
	}

	/** Lists the gift cards. Only the first one has a label beside it. */
	renderGiftCards(): void {
		const { models } = this.model.giftCards;
		// The option alone isn't enough: without any card, the class and the rows stay away.
		const isListed = this.options.giftCard === true && models.length > 0;
		this.el.classList.toggle("has-gift-cards", isListed);
		const lines = models.map((card, index) => {
			const { value, currencyIso }: Money = card.get("amount");
			const label = index === 0 ? l("CART_SUMMARY->GIFT_CARD") : "";
			// A card's amount is stored as a positive number but lowers what is left to pay, so 20
			// is written as -20.
			const amount = writeMoney({ value: -Number(value), currencyIso });
			return html`<div class="pair"><span>${label}</span><span>${amount}</span></div>`;
		});
		this.#parts.write("gift-cards", html`${isListed && lines}`);
	}

	isLogged(): boolean {
		const { auth } = context;
		// A customer whose token is due for a refresh counts as signed out here, so the button
		// shows the login label.
		return auth.isLoggedIn() && !auth.shouldRefreshToken();
	}

	onCheckout(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		event.stopPropagation();
		if (isRecent(this.#lastTap, TAP_PAUSE_MS)) return;
		// An ignored tap returns before this line and doesn't prolong the pause: after a counted
		// tap at 0 ms, one at 1500 ms is dropped and one at 2500 ms counts.
		this.#lastTap = Date.now();
		this.trigger("checkout");
	}

	/** Lets the button take the next tap at once. A page calls it when the customer has to correct something first. */
	endPause(): void {
		this.#lastTap = 0;
	}

	changeButtonCheckoutLabel(): void {
		const isLogged = this.isLogged();
		this.#parts.write(
			"checkout",
			isLogged
				? l("CART_SUMMARY->PROCEED_WITH_CHECKOUT")
				: l("CART_SUMMARY->LOGIN"),
		);
	}

	#isOrder(): boolean {
		return this.options.type === "thankyou-page";
	}

	get #bill(): BillAttributes {
		return this.model.attributes;
	}

	#renderCart(): void {
		const parts = this.#parts;
		parts.write("title", l("CART_SUMMARY->TOTAL"));
		parts.show("payment", false);
		parts.show("delivery-information", false);
		this.#renderSubtotal(this.#bill.subTotal);
		this.renderGiftCards();
	}

	#renderOrder(): void {
		const { deliveryMode, entries, subtotalWithoutDiscounts } = this.#bill;
		const parts = this.#parts;
		// Counts the entries, not the pieces: two entries with quantities 2 and 3 give 2.
		const total = entries?.length ?? 0;
		const subtotal = l("CART_SUMMARY->SUBTOTAL_WITH_TOTAL_PRODUCT", { total });
		parts.write("title", l("CART_SUMMARY->TITLE_THANKYOU"));
		parts.show("checkout", false);
		// A digital order has nothing to deliver, so it passes null even if a delivery mode is
		// set.
		parts.writeIfAny(
			"delivery-information",
			this.model.isDigitalCart() ? null : deliveryMode?.description,
		);
		parts.write("subtotal-label", subtotal);
		this.#renderSubtotal(subtotalWithoutDiscounts);
		this.#writeLine("payment", this.#describePayment());
	}

	#renderSubtotal(subtotal: Money | undefined): void {
		// A missing subtotal isn't the same as zero: undefined is shown as "0", while an amount of
		// 0 or less hides the line.
		const isNothing = subtotal !== undefined && amountOf(subtotal) <= 0;
		const text = subtotal ? writeMoney(subtotal) : "0";
		this.#writeLine("subtotal", isNothing ? null : text);
	}

	/** Shows each promotion in a line of its own, or the coupon. A cart with a coupon has no promotions. */
	#renderDiscounts(): void {
		const { productDiscounts, totalFidelity } = this.#bill;
		const { model } = this;
		const hasPromotions = model.hasPromotions();
		const promotions = [
			...model.productDiscounts.models,
			...model.orderDiscounts.models,
		];
		const lines = promotions.map(
			({ price, attributes: { title, colorCode } }) =>
				html`<div class="pair" data-color="${colorCode}"><span>${title}</span><span>- ${price.getFormattedOriginalPrice()}</span></div>`,
		);
		this.#parts.write("promotions", html`${hasPromotions && lines}`);
		// Runs after the write, because the rows with their data-color exist only from then on.
		paint(this.#parts.find("promotions"));
		// With promotions the coupon line is hidden even if the bill has an amount for it.
		const coupon = hasPromotions ? null : writeDiscount(productDiscounts);
		this.#writeLine("coupon", coupon);
		this.#writeLine("fidelity", writeDiscount(totalFidelity));
	}

	#renderTotals(): void {
		const { deliveryCost, totalPrice } = this.#bill;
		const { model, options } = this;
		const due = amountDue(model);
		// With a total of 80 and 30 still due after gift cards, the line shows 30. Once the cards
		// cover everything, due is 0 and the line is hidden.
		const isPartlyPaid =
			options.giftCard === true && model.giftCards.length > 0 && due > 0;
		this.#parts.write("delivery-value", writeDelivery(deliveryCost));
		this.#parts.show("delivery", !model.isDigitalCart());
		this.#parts.write("total", totalPrice ? writeMoney(totalPrice) : "0");
		// The amount due is a bare number, so its currency is taken from the total.
		this.#writeLine(
			"remaining",
			isPartlyPaid ? formatMoney(due, totalPrice?.currencyIso) : null,
		);
	}

	/**
	 * Names the method of payment, and adds the gift card if there were several payments. A mode
	 * that isn't known, or has no name of its own, is called a credit card. Without a mode the
	 * result is null, which hides the line.
	 */
	#describePayment(): string | null {
		const { paymentMode } = this.#bill;
		if (!paymentMode) return null;
		const giftCard = l("CART_SUMMARY->PAYMENT_INFO_GIFT_CARD");
		const name =
			findMethod(paymentMode)?.getName?.() ??
			l("CART_SUMMARY->PAYMENT_INFO_CREDIT_CARD");
		return this.model.hasMultiplePayments?.() ? `${name}, ${giftCard}` : name;
	}

	/** Hides the line when its value is null. */
	#writeLine(name: string, value: string | null): void {
		this.#parts.show(name, value !== null);
		// On null the old text stays in the hidden line, and the next real value replaces it.
		if (value !== null) this.#parts.write(`${name}-value`, value);
	}
}
