/*
 * Draws one payment method as a row with a radio button, and leaves the choice itself to its
 * owner. A change of the input only raises "click"; the row's own record of the selection changes
 * when the owner calls setSelected.
 */
import type { EventTable } from "modelbase";
import { BaseView, type BaseViewOptions, setContent } from "paneworks";
import type CartPaymentMethod from "../CartPaymentMethod";
import cart_payment_method_list_item from "./cart_payment_method_list_item";
import "../../creditCards/views/brandMark.css";
import "./CartPaymentMethodListItemView.css";

interface CartPaymentMethodListItemViewOptions extends BaseViewOptions {
	model: CartPaymentMethod;
}

/** A payment method with a radio button. Raises "click" (this view). */
export default class CartPaymentMethodListItemView extends BaseView<CartPaymentMethodListItemViewOptions> {
	declare model: CartPaymentMethod;
	/**
	 * Kept apart from the input, so that a selection made before the first render still shows once
	 * the input exists.
	 */
	#isSelected = false;

	override addClass(): string {
		return `cart-payment-method-list-item ${this.options.model.id}`;
	}

	override events(): EventTable {
		return { "change input": "onClick" };
	}

	override onRender(rendered: boolean): void {
		const { cid, model } = this;
		// The markup is built once. Later renders only bring the disabled and checked states up to
		// date.
		if (!rendered)
			setContent(this.el, cart_payment_method_list_item(cid, String(model.id)));
		const isEnabled = model.isEnabled();
		this.el.classList.toggle("disabled", !isEnabled);
		this.$("input").prop({ disabled: !isEnabled, checked: this.#isSelected });
	}

	setSelected(isSelected: boolean): void {
		this.#isSelected = isSelected;
		this.$("input").prop("checked", isSelected);
	}

	onClick(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		this.trigger("click", this);
	}
}
