/*
 * Keeps two independent parts up to date: the button to sign in, which follows the session, and
 * the promotions, which follow the cart. A change of the totals or of either list of discounts
 * renders both, while a sign-in or sign-out touches the button alone. The template is written
 * once, and later renders only show, hide or fill its parts.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { html, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreView from "../../core/views/CoreView";
import ViewParts from "../../core/views/ViewParts";
import type Cart from "../Cart";
import cart_header, { promotion } from "./cart_header";
import type { CartViewOptions } from "./cartViewOptions";
import { paint } from "./paint";
import "./CartHeaderView.css";

/**
 * The block above the lines: a button to sign in, and the promotions that the cart has. Raises
 * "login".
 */
export default class CartHeaderView extends CoreView<CartViewOptions> {
	declare model: Cart;
	readonly #parts = new ViewParts(this.el);

	constructor(options: CartViewOptions) {
		super(options);
		const { model } = this;
		this.debounce("onSignInClick");
		this.listenTo(
			model,
			"change:totalPrice change:remainingToPay",
			this.render,
		);
		for (const promotions of [model.productDiscounts, model.orderDiscounts])
			this.listenTo(promotions, "change reset", this.render);
		this.listenTo(context.pubsub, "auth:login auth:logout", this.onAuthChange);
	}

	override addClass(): string {
		return "cart-header";
	}

	override events(): EventTable {
		return { "click .js-sign-in": "onSignInClick" };
	}

	onAuthChange(): void {
		// The session is read in the next frame, when the other listeners of the same event have
		// run.
		this.requestAnimationFrame(() => this.renderAuthentication());
	}

	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, cart_header());
		this.renderAuthentication();
		this.renderPromoDiscounts();
	}

	renderAuthentication(): void {
		this.#parts.show("sign-in", !context.auth.isLoggedIn());
	}

	renderPromoDiscounts(): void {
		const { model } = this;
		const parts = this.#parts;
		const hasPromotions = model.hasPromotions();
		parts.show("promotions", hasPromotions);
		// Without promotions the old texts stay in the hidden part. They are written anew before
		// the browser can draw it again.
		if (!hasPromotions) return;
		const amount = model.getPromoNumber();
		// Discounts on products are listed before those on the whole order.
		const promotions = [
			...model.productDiscounts.models,
			...model.orderDiscounts.models,
		];
		parts.write(
			"promotions-title",
			l("CART_HEADER->PROMOTIONS_TITLE", { amount }),
		);
		parts.write("promotions-list", html`${promotions.map(promotion)}`);
		// Works on the list as it has just been written, so it has to follow each write.
		paint(parts.find("promotions-list"));
	}

	onSignInClick(): void {
		this.trigger("login");
	}
}
