import type { BaseView, ModalView, State } from "paneworks";
import type Cart from "../../cart/Cart";
import type { CardEntry } from "../../creditCards/CreditCardCyberSource";
import type PlaceOrder from "../PlaceOrder";

interface CheckoutOptions {
	state?: State;
	model?: Cart | null;
}

interface AskOptions {
	state?: State;
	/** What is to be paid, as money. */
	price?: string;
	/** False leaves it open: whoever asked closes it. */
	autoClose?: boolean;
}

/** Calls back each time that something valid was entered; with nothing when the customer closes it. */
type Asks<Answer> = {
	showModal(
		options: AskOptions,
		done: (error?: unknown, answer?: Answer) => void,
	): ModalView;
};

/**
 * The screens of a checkout. Where one is registered under its own type, that takes the
 * place of the line here.
 */
declare module "classbin" {
	interface Classes {
		CheckoutModal?: {
			showModal(
				options: CheckoutOptions,
				done: (error?: unknown, isPurchased?: boolean) => void,
			): unknown;
		};
		PaymentCheckoutPage?: new (options: CheckoutOptions) => BaseView;
		ThankYouPage?: new (options: {
			state?: State;
			model: PlaceOrder;
		}) => BaseView;
		CreditCardModal?: Asks<{ toJSON(): Required<CardEntry>; clear(): unknown }>;
		GiftCardModal?: Asks<{ get(name: "code"): string | undefined }>;
	}
}
