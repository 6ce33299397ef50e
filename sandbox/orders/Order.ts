import type { PricedGoods } from "../carts/prices";
import type { Line } from "../carts/reckoning/Line";
import type { Bill } from "../carts/reckoning/reckon";
import type { Address } from "../customers/Customer";

/** An order, with the prices of the day when it was placed, and the state of each piece. */
export interface Order {
	code: string;
	country: string;
	placed: Date;
	/** The customer's email address. A guest's order has none until somebody claims it. */
	owner?: string;
	buyer: { email: string; name: string };
	/** The code of the cart from which the order was made. */
	cart: string;
	bill: Bill<PricedGoods>;
	coupon?: string;
	deliveryMethod: string;
	paymentMethod: PaymentMethod;
	shippingAddress?: Address;
	billingAddress?: Address;
	/** One row for each piece, because the customer can return a single piece. */
	rows: Row[];
	returns: Return[];
}

/** The codes that the confirmation of an order uses. */
export type PaymentMethod = "creditcard" | "braintree_paypal" | "giftcard";

/** One ordered piece. */
export interface Row {
	line: Line<PricedGoods>;
	/** The amounts, in cents, and the points of the cart's line are split among its pieces. */
	paid: number;
	loyaltyDiscount: number;
	earnedPoints: number;
	spentPoints: number;
	state: RowState;
	/** The number of the parcel, missing until the piece is sent. */
	parcel?: string;
}

export type RowState =
	"waiting" | "shipped" | "inStore" | "delivered" | "cancelled";

/** The pieces that a customer sends back together. */
export interface Return {
	number: string;
	requested: Date;
	state: "requested" | "refunded" | "cancelled";
	pieces: { row: Row; request: ReturnEntry }[];
	/** The address where the courier collects the parcel. */
	address?: Record<string, unknown>;
}

export interface ReturnEntry {
	motivationCode: string;
	description?: string;
	/** JPEGs in base64. */
	images?: string[];
	isExchange: boolean;
	/** The SKU of the ordered size. The app usually sends it as a number. */
	entryNumber: number | string;
	requestedSku?: string;
}
