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
	/** One for each piece, because she may keep one and send back the other. */
	rows: Row[];
	returns: Return[];
}

/** As the confirmation of an order names it. */
export type PaymentMethod = "creditcard" | "braintree_paypal" | "giftcard";

/** A piece on its way to the customer. */
export interface Row {
	line: Line<PricedGoods>;
	/** Its part of what the line cost, in cents, and of the points. */
	paid: number;
	loyaltyDiscount: number;
	earnedPoints: number;
	spentPoints: number;
	state: RowState;
	/** Missing as long as nothing is sent. */
	parcel?: string;
}

export type RowState =
	"waiting" | "shipped" | "inStore" | "delivered" | "cancelled";

/** Pieces on their way back, as the customer asked for it. */
export interface Return {
	number: string;
	requested: Date;
	state: "requested" | "refunded" | "cancelled";
	pieces: { row: Row; request: ReturnEntry }[];
	/** Where the courier fetches the parcel. */
	address?: Record<string, unknown>;
}

export interface ReturnEntry {
	motivationCode: string;
	description?: string;
	/** JPEGs in base64. */
	images?: string[];
	isExchange: boolean;
	/** The size's SKU, mostly as a number. */
	entryNumber: number | string;
	requestedSku?: string;
}
