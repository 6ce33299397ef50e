import context from "ambientbox";
import { create } from "classbin";
import { type BaseView, setContent } from "paneworks";
import { currentCountryIsItaly } from "../../core/country/countries";
import CoreView from "../../core/views/CoreView";
import ViewParts from "../../core/views/ViewParts";
import type Store from "../../stores/Store";
import type Cart from "../Cart";
import type CartDeliveryMethod from "../CartDeliveryMethod";
import CartCouponView from "./CartCouponView";
import CartDeliveryView from "./CartDeliveryView";
import CartSummaryView from "./CartSummaryView";
import cart_footer from "./cart_footer";
import type { CartViewOptions } from "./cartViewOptions";
import "./CartFooterView.css";

const REDRAW_MS = 200;

/**
 * The blocks below the lines of the cart. Raises "change:delivery" (method, store) and
 * "coupon:focus". The button to the checkout raises "checkout" for a customer and "login" for a
 * guest.
 */
export default class CartFooterView extends CoreView<CartViewOptions> {
	declare model: Cart;
	/** The blocks, each by the name of its place in the template. */
	readonly #blocks: Record<string, BaseView>;
	readonly #parts = new ViewParts(this.el);
	readonly #delivery: CartDeliveryView;
	readonly #summary: CartSummaryView;

	constructor(options: CartViewOptions) {
		super(options);
		const own = { model: this.model, state: this.getState() };
		const delivery = new CartDeliveryView({ ...own });
		const coupon = new CartCouponView({ ...own });
		const { entries: collection } = this.model;
		const summary = new CartSummaryView({ ...own, collection });
		this.#delivery = delivery;
		this.#summary = summary;
		this.#blocks = {
			delivery,
			fidelity: create("CartFidelityView", { ...own }),
			promoBox: create("PromoBoxView"),
			coupon,
			summary,
		};
		for (const [name, block] of Object.entries(this.#blocks))
			this.addSubView(name, block);
		this.listenTo(this.model, "sync", this.render);
		this.listenTo(coupon, "focus", this.onCouponFocus);
		this.listenTo(delivery, "change:delivery", this.onDeliveryChange);
		this.listenTo(summary, "checkout", this.onCheckout);
	}

	override addClass(): string {
		return "cart-footer";
	}

	/** Only Italy has the loyalty programme. */
	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, cart_footer());
		const isAtHome = currentCountryIsItaly();
		this.#parts.show("fidelity", isAtHome);
		for (const [name, block] of Object.entries(this.#blocks)) {
			if (name === "fidelity" && !isAtHome) continue;
			if (!rendered) this.#parts.find(name)?.append(block.el);
			block.render();
		}
	}

	onDeliveryChange(method: CartDeliveryMethod, store?: Store): void {
		this.trigger("change:delivery", method, store);
	}

	/** Some web views go on drawing the field in its old place after the page has scrolled. */
	onCouponFocus(): void {
		const [input] = this.getCouponInput().$("input");
		setTimeout(() => input?.classList.toggle("force-redraw"), REDRAW_MS);
		this.trigger("coupon:focus");
	}

	onCheckout(): void {
		this.trigger(context.auth.isLoggedIn() ? "checkout" : "login");
	}

	getCouponInput(): BaseView {
		return this.#blocks.coupon as BaseView;
	}

	/** Shows the delivery as the cart has it, after a change that has succeeded or failed. */
	endDeliveryChange(): void {
		this.#delivery.endChange();
	}

	/** Lets the button to the checkout take the next tap at once. */
	endPause(): void {
		this.#summary.endPause();
	}
}
