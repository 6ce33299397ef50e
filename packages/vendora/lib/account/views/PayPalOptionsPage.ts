import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import EditPage, { type EditPageOptions } from "../../core/views/EditPage";
import { refreshAfter } from "../refreshUser";
import User from "../User";
import FormPaymentOptionsView from "./FormPaymentOptionsView";

/**
 * Whether the shop may keep the customer's PayPal account for later payments. No screen of the
 * app opens this page, but other code can create it by its registered name.
 */
export default class PayPalOptionsPage extends EditPage<User> {
	override readonly visitEvent = "myaccount_paypal_options";
	override bar = new CoreBarView({
		addClass: "form-bar back-bar",
		title: l("USER_PAYPAL_OPTIONS->TITLE"),
	});

	constructor(options: EditPageOptions<User>) {
		super(options);
		const { model } = this;
		this.follow(new FormPaymentOptionsView({ state: this.getState(), model }));
	}

	override getName(): string {
		return "paypal_options";
	}

	override addClass(): string {
		return "paypal-options-page";
	}

	protected override checkOptions(): object {
		return { action: User.USER_ACTION_PAYMENT_OPTIONS };
	}

	protected override onFailed(failure: unknown): void {
		refreshAfter(failure, this.options.originalModel);
	}
}
