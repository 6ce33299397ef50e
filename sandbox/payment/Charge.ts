import type { PaymentMethod } from "../orders/Order";

/** Money that a customer was charged for an order. A gift card is charged, too. */
export interface Charge {
	order: string;
	/** The code of the cart from which the order was made. */
	cart: string;
	method: PaymentMethod;
	/** In cents. */
	amount: number;
}
