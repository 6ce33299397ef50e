import { BaseView, type BaseViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import checkout_steps from "./checkout_steps";
import "./CheckoutStepsView.css";

interface CheckoutStepsViewOptions extends BaseViewOptions {
	/** 1 for the addresses, 2 for the payment, 3 for the order. */
	step?: number;
	/** Whether no parcel is sent, so that the first step asks for a contact instead of an address. */
	contact?: boolean;
}

/** Shows how far the customer has come in the checkout. */
export default class CheckoutStepsView extends BaseView<CheckoutStepsViewOptions> {
	override defaults(): CheckoutStepsViewOptions {
		return { ...super.defaults(), step: 0, contact: false };
	}

	override addClass(): string {
		return "checkout-steps";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const { step: current = 0, contact } = this.options;
		const first = contact
			? l("CHECKOUT_STEPS->CONTACT")
			: l("CHECKOUT_STEPS->SHIPPING");
		const labels = [
			first,
			l("CHECKOUT_STEPS->PAYMENT"),
			l("CHECKOUT_STEPS->CONFIRM"),
		];
		setContent(this.el, checkout_steps({ current, labels }));
	}
}
