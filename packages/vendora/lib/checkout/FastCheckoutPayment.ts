import type Cart from "../cart/Cart";
import CoreModel, { type CoreModelOptions } from "../core/records/CoreModel";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";

interface FastCheckoutPaymentAttributes {
	/** The saved card that pays. */
	cardPk?: string;
	/** Whether the shop must check the security code. */
	cvvVerified?: "true" | "false";
	/** The security code, only when the shop must check it. */
	issueNumber?: string;
	/** The order in the shop's answer. */
	order?: { code: string };
}

interface FastCheckoutPaymentOptions extends CoreModelOptions {
	cart: Cart;
}

/** Pays for a cart with a saved card, in one request. Each attempt needs a new record. */
export default class FastCheckoutPayment extends CoreModel<FastCheckoutPaymentAttributes> {
	declare options: FastCheckoutPaymentOptions;

	override url(): string {
		return `${this.options.cart.url()}/checkout/fastcheckout`;
	}

	/** Sends the security code and forgets it at once. */
	override sync(
		method: SyncMethod,
		model: this,
		options?: SyncOptions,
	): JQueryXHR {
		const attrs = this.toJSON();
		this.unset("issueNumber", { silent: true });
		return super.sync(method, model, { ...options, attrs });
	}
}
