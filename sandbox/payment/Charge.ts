export type PaymentMode = "creditcard" | "braintree_paypal" | "giftcard";

/** Money that a customer was charged for an order. A gift card is charged, too. */
export interface Charge {
	order: string;
	/** The code of the cart that it was made of. */
	cart: string;
	method: PaymentMode;
	/** In cents. */
	amount: number;
}
