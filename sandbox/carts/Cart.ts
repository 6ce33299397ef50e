import type { Address } from "../customers/Customer";

/** A cart as the shop stores it. Its prices aren't stored: each answer calculates them again. */
export interface Cart {
	/** Identifies the cart of a customer who is signed in. */
	code: string;
	/** Identifies the cart of a guest. It can't be guessed, so it also proves whose cart this is. */
	guid: string;
	country: string;
	/** The customer's email address; a guest's cart has none. */
	owner?: string;
	entries: Entry[];
	/** The number of the next new line. It only grows, so no new line gets the number of a removed one. */
	nextEntryNumber: number;
	coupon?: string;
	/** The discount, in cents, that the customer asked for in exchange for loyalty points. */
	loyaltyDiscount: number;
	deliveryMethod: string;
	/** The amount, in cents, that the app read right before the payment. A saved card is never charged more. */
	seenAmount?: number;
	/** Codes of the gift cards that the customer pays with. */
	giftCards: string[];
	/** Ids of addresses: in the customer's address book, or in `addresses` for a guest. */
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
