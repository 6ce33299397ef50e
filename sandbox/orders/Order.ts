import type { PricedGoods } from "../carts/prices";
import type { Line } from "../carts/reckoning/Line";
import type { Bill } from "../carts/reckoning/reckon";
import type { Address } from "../customers/Customer";

/** What was bought, at the prices of that day, and where it is now. */
export interface Order {
	code: string;
	country: string;
	placed: Date;
	/** The customer's email address. A guest's order has none until somebody claims it. */
	owner?: string;
	buyer: { email: string; name: string };
	/** The code of the cart that it was. */
	cart: string;
	bill: Bill<PricedGoods>;
	coupon?: string;
	deliveryMethod: string;
	paymentMethod: PaymentMethod;
	shippingAddress?: Address;
	billingAddress?: Address;
	rows: Row[];
}

/** As the confirmation of an order names it. */
export type PaymentMethod = "creditcard" | "braintree_paypal" | "giftcard";

/** One line of the bill on its way to the customer, or back. */
export interface Row {
	line: Line<PricedGoods>;
	state: "waiting" | "shipped" | "inStore" | "delivered" | "cancelled";
	/** Missing as long as nothing is sent. */
	parcel?: string;
}
