import CoreModel from "../core/records/CoreModel";

interface PaymentMethodAttributes {
	/** One of the codes in `checkout/payment/methods`. */
	code?: string;
	enabled?: boolean;
}

/** A way to pay for a cart. */
export default class CartPaymentMethod extends CoreModel<PaymentMethodAttributes> {
	override get idAttribute(): string {
		return "code";
	}

	isEnabled(): boolean {
		return this.get("enabled") ?? true;
	}
}
