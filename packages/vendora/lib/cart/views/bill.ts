import type { Collection, Model } from "modelbase";
import type { Money } from "../../core/helpers/money";
import type PromoDiscounts from "../../products/PromoDiscounts";

/** What the totals are read from: a cart, or the order that was made of it. */
export interface Bill extends Model {
	productDiscounts: PromoDiscounts;
	orderDiscounts: PromoDiscounts;
	/** Those that pay. */
	giftCards: Collection;
	hasPromotions(): boolean;
	/** Whether there is nothing to send. */
	isDigitalCart(): boolean;
	/** Whether gift cards paid a part of an order. */
	hasMultiplePayments?(): boolean;
}

export interface BillAttributes {
	subTotal?: Money;
	totalPrice?: Money;
	deliveryCost?: Money;
	remainingToPay?: Money;
	/** A coupon's part is in it. */
	productDiscounts?: Money;
	totalFidelity?: Money | null;

	/** Only an order has these. */
	subtotalWithoutDiscounts?: Money;
	entries?: unknown[];
	deliveryMode?: { description?: string };
	paymentMode?: string;
}
