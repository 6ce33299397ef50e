import type { PaymentMethod } from "../orders/Order";

/** Money that a customer was charged for an order. A gift card is charged, too. */
export interface Charge {
	order: string;
	/** The code of the cart that it was made of. */
	cart: string;
	method: PaymentMethod;
	/** In cents. */
	amount: number;
}
