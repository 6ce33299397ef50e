import context from "ambientbox";
import type { State } from "paneworks";
import type Cart from "../../cart/Cart";
import type CreditCard from "../../creditCards/CreditCard";
import type GuestUser from "../GuestUser";

/** A payment that is under way: for which cart, by which customer, and how. */
export interface Payment {
	/** The cart. A payment works on a copy of its own. */
	model?: Cart | null;
	/** Forms and pages open on its view stack. */
	state?: State;
	/** The guest's addresses and consents. Missing for a customer with an account. */
	guestUser?: GuestUser | null;
	/** Whether the app is covered while the customer waits. */
	loadingScreen?: boolean;
	/** Whether to ask for a card also when one is saved. */
	asksForCard?: boolean;
	/** The saved card that the page has shown. By default it is the favourite. */
	card?: CreditCard;
	/** The security code of the saved card, where the shop must check it. */
	cvv?: string;
}

export function cartOf({ model }: Payment): Cart {
	if (!model) throw new Error("Cannot proceed with checkout without a cart!");
	return model;
}

/** Fills in what the caller of an operation has left out. */
export function complete<Options extends Payment>(options: Options) {
	const { cart, state } = context;
	return { state, model: cart, loadingScreen: true, ...options };
}
