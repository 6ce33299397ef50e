import type { Address } from "../customers/Customer";

/** What the shop keeps of a cart. All that it costs is reckoned anew for each answer. */
export interface Cart {
	/** Names the cart of a customer. */
	code: string;
	/** Names the cart of a guest, who has nothing else to prove that it's theirs. */
	guid: string;
	country: string;
	/** The customer's email address; a guest's cart has none. */
	owner?: string;
	entries: Entry[];
	/** Goes up with each new line: numbers of removed lines don't come back. */
	nextEntryNumber: number;
	coupon?: string;
	/** What the customer wants to pay with loyalty points, in cents. */
	loyaltyDiscount: number;
	deliveryMethod: string;
	/** The amount, in cents, that the app has read right before the payment. A saved card pays no more. */
	seenAmount?: number;
	/** Codes of the gift cards that pay. */
	giftCards: string[];
	/** Ids in the customer's address book, or else among the cart's own addresses. */
	shippingAddress?: string;
	billingAddress?: string;
	addresses: Address[];
}

export interface Entry {
	entryNumber: number;
	sku: string;
	quantity: number;
	/** Only on a line that buys a gift card. */
	giftCard?: GiftCardOrder;
}

export interface GiftCardOrder {
	/** In cents. */
	amount: number;
	nameFrom: string;
	nameTo: string;
	email: string;
}
