import type { Collection, Model } from "modelbase";
import type { Money } from "../../core/helpers/money";
import type PromoDiscounts from "../../products/PromoDiscounts";

/** The model of the totals: a cart, or the order that was made of it. */
export interface Bill extends Model {
	productDiscounts: PromoDiscounts;
	orderDiscounts: PromoDiscounts;
	/** The gift cards that pay for it. */
	giftCards: Collection;
	hasPromotions(): boolean;
	/** Whether every line is a gift card, which needs no delivery. */
	isDigitalCart(): boolean;
	/** Whether gift cards paid for a part of an order. */
	hasMultiplePayments?(): boolean;
}

export interface BillAttributes {
	subTotal?: Money;
	totalPrice?: Money;
	deliveryCost?: Money;
	remainingToPay?: Money;
	/** The discount on products. A coupon's discount is in it. */
	productDiscounts?: Money;
	totalFidelity?: Money | null;

	/** Only an order has this attribute and the following ones. */
	subtotalWithoutDiscounts?: Money;
	entries?: unknown[];
	deliveryMode?: { description?: string };
	paymentMode?: string;
}
