import type { State } from "paneworks";
import type Cart from "../../cart/Cart";
import type GuestUser from "../GuestUser";

/** What is to be paid, and by whom. */
export interface Payment {
	/** The cart, of which a payment has its own copy. */
	model?: Cart | null;
	/** Its view stack shows what the customer is asked. */
	state?: State;
	/** Who buys without an account. */
	guestUser?: GuestUser | null;
	/** Whether the app is covered while the customer waits. */
	loadingScreen?: boolean;
	/** Whether she is to enter a card, also if one is saved. */
	asksForCard?: boolean;
	/** The security code of the saved card, where the shop must check it. */
	cvv?: string;
}

export function cartOf({ model }: Payment): Cart {
	if (!model) throw new Error("Cannot proceed with checkout without a cart!");
	return model;
}
