import { BaseView, type BaseViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import checkout_steps from "./checkout_steps";
import "./CheckoutStepsView.css";

interface CheckoutStepsViewOptions extends BaseViewOptions {
	/** 1 where it goes, 2 how it's paid, 3 that all is done. */
	step?: number;
	/** Whether nothing is sent, so that the first step asks who she is. */
	contact?: boolean;
}

/** How far the customer is on her way through the checkout. */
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
