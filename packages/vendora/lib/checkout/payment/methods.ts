import { html, type Markup } from "paneworks";
import { l } from "../../core/country/localizations";
import { BRANDS } from "../../creditCards/views/brands";

/** A way to pay, with all that the app knows of it. */
export interface PaymentMethod {
	/** The shop's code for the method, in carts and in orders. */
	code: string;
	/** What the customer pays with. The app can't take payments by a method without it. */
	means?: "card" | "wallet" | "giftCard";
	/** The path to which the payment is sent, below the URL of the cart's checkout. */
	place?: string;
	/** How the checkout offers it. A method without it isn't offered. */
	describe?: () => { title: string; details: Markup };
	/** The name in the summary of an order. A method without it is called a credit card. */
	getName?: () => string;
}

const describeWallet = () => ({
	title: l("PAYMENT_METHOD->PAYPAL_TITLE"),
	details: html`${l("PAYMENT_METHOD->PAYPAL_DESCRIPTION")}`,
});

export const CREDIT_CARD = {
	code: "creditcard",
	means: "card",
	place: "/cc",
	describe: () => ({
		title: l("PAYMENT_METHOD->CC_TITLE"),
		details: html`<span class="brands">${Object.values(BRANDS).map((name) => html`<span class="brand-mark">${name}</span>`)}</span>`,
	}),
} as const satisfies PaymentMethod;

export const WALLET = {
	code: "braintree",
	means: "wallet",
	place: "/braintree",
	describe: describeWallet,
} as const satisfies PaymentMethod;

/** The code of a wallet payment in an order. A cart can offer it, too. */
export const PAID_BY_WALLET = {
	code: "braintree_paypal",
	means: "wallet",
	describe: describeWallet,
	getName: () => l("CART_SUMMARY->PAYMENT_INFO_PAYPAL"),
} as const satisfies PaymentMethod;

export const GIFT_CARD = {
	code: "giftcard",
	means: "giftCard",
	place: "/giftcard",
	describe: () => ({
		title: l("PAYMENT_METHOD->GIFTCARD_TITLE"),
		details: html`${l("PAYMENT_METHOD->GIFTCARD_DESCRIPTION")}`,
	}),
	getName: () => l("CART_SUMMARY->PAYMENT_INFO_GIFT_CARD"),
} as const satisfies PaymentMethod;

/** The partner that takes the payments for orders from other countries. */
export const PARTNER = {
	code: "eshopworld",
	means: "card",
} as const satisfies PaymentMethod;

const METHODS: PaymentMethod[] = [
	CREDIT_CARD,
	WALLET,
	PAID_BY_WALLET,
	GIFT_CARD,
	PARTNER,
];

/** Undefined for a method that the app doesn't know, and can't pay with. */
export function findMethod(code: string): PaymentMethod | undefined {
	return METHODS.find((method) => method.code === code);
}
