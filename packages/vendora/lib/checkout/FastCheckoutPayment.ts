import type Cart from "../cart/Cart";
import CoreModel, { type CoreModelOptions } from "../core/records/CoreModel";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";

interface FastCheckoutPaymentAttributes {
	/** The saved card that pays. */
	cardPk?: string;
	/** Whether the shop must check the security code. */
	cvvVerified?: "true" | "false";
	/** The security code, only when it must. */
	issueNumber?: string;
	/** What came of it. */
	order?: { code: string };
}

interface FastCheckoutPaymentOptions extends CoreModelOptions {
	cart: Cart;
}

/** Pays for a cart with a saved card, in one step, and once: each attempt is a new record. */
export default class FastCheckoutPayment extends CoreModel<FastCheckoutPaymentAttributes> {
	declare options: FastCheckoutPaymentOptions;

	override url(): string {
		return `${this.options.cart.url()}/checkout/fastcheckout`;
	}

	/** The security code goes with the request, and stays nowhere. */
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
