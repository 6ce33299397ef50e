import context from "ambientbox";
import type { EventTable } from "modelbase";
import { FormView, focusQuietly, setContent, TextField } from "paneworks";
import { l } from "../../core/country/localizations";
import { once } from "../../core/requests/once";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreView from "../../core/views/CoreView";
import ViewParts from "../../core/views/ViewParts";
import type Cart from "../Cart";
import cart_coupon, { apply } from "./cart_coupon";
import type { CartViewOptions } from "./cartViewOptions";
import { getCouponHint } from "./couponHint";
import "./CartCouponView.css";

/** The field for a promotion code, or the code that is applied. Raises "focus". */
export default class CartCouponView extends CoreView<CartViewOptions> {
	declare model: Cart;
	/** Whether the view shows an applied coupon. */
	hasCoupon = false;
	readonly #parts = new ViewParts(this.el);
	readonly #form = new FormView();
	readonly #input = new TextField({
		field: "coupon",
		addClass: "cart-coupon-input box-text-field",
		filled: false,
		accessoryBar: false,
		autocorrect: false,
		spellcheck: false,
		autocomplete: "off",
		autocapitalize: "off",
		placeholder: l("CART_COUPON->ENTER_CODE"),
		value: "",
	});
	readonly #sendOnce = once();

	constructor(options: CartViewOptions) {
		super(options);
		this.addSubView("input", this.#input).addSubView("form", this.#form);
		this.listenTo(this.model.coupon, "change", this.render);
		this.listenTo(context.pubsub, "auth:logout", () => this.#input.clear());
	}

	override addClass(): string {
		return "cart-coupon";
	}

	/** The Enter key clicks the button, too. */
	override events(): EventTable {
		return {
			"click .js-apply": "onSave",
			"click .js-remove": "onRemove",
			"focus input": "onFocus",
		};
	}

	override onRender(rendered: boolean): void {
		if (!rendered) this.#build();
		const { coupon } = this.model;
		const parts = this.#parts;
		this.hasCoupon = !coupon.isNew();
		for (const name of ["title", "entry"]) parts.show(name, !this.hasCoupon);
		for (const name of ["title-active", "active"])
			parts.show(name, this.hasCoupon);
		parts.write("code", String(coupon.id ?? ""));
		this.renderSubtitle();
	}

	renderSubtitle(): void {
		const hint = getCouponHint(this.model, this.hasCoupon);
		this.#parts.writeIfAny("subtitle", hint);
	}

	/** Applies the typed code, and empties the field. Without a code the field gets the focus. */
	save(): void {
		const code = this.#input.getValue()?.trim();
		if (!code) {
			this.#input.focus();
			return;
		}
		this.#input.blur();
		this.#toggle(code, (answer) => context.pubsub.trigger("notify", answer));
	}

	onSave(): void {
		if (!this.hasCoupon) this.save();
	}

	onRemove(): void {
		if (this.hasCoupon) this.#toggle("");
	}

	onFocus(): void {
		this.trigger("focus");
	}

	#toggle(code: string, then?: (answer: unknown) => void): void {
		this.#sendOnce((release) =>
			sendCovered((_handlers, done) => {
				this.model.toggleCoupon(code, (error, answer) => {
					release();
					this.#input.clear();
					done(error, answer);
					this.#keepFocus();
				});
			}, then),
		);
	}

	/**
	 * Focuses the button "Remove" with a coupon, and the field without one. After a tap the button
	 * "Apply" gets the focus in place of the field, which would open the keyboard. The field lost
	 * the focus when its code was sent, and a button when it was hidden.
	 */
	#keepFocus(): void {
		this.requestAnimationFrame(() => {
			const { activeElement, body } = document;
			const apply = this.#parts.find("apply");
			if (activeElement !== body && activeElement !== apply) return;
			if (this.hasCoupon) this.#parts.find("remove")?.focus();
			else if (!focusQuietly(this.#input.input)) apply?.focus();
		});
	}

	#build(): void {
		setContent(this.el, cart_coupon());
		setContent(this.#form.el, apply());
		this.#form.el.prepend(this.#input.render().el);
		this.showSubView("form", this.#form, ".js-entry");
	}
}
