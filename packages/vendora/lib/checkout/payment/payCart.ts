import context from "ambientbox";
import { createCart } from "../../cart/flow/findCart";
import { pause } from "../../core/helpers/pause";
import { covered } from "../../core/requests/covered";
import { once } from "../../core/requests/once";
import { type Callback, callBack } from "../../core/requests/promises";
import { getUserId } from "../../core/signIn/user";
import type PlaceOrder from "../PlaceOrder";
import { isFastCheckoutAvailable } from "./fastCheckout";
import { lookForOrder, stopLooking } from "./lookForOrder";
import { findMethod, type PaymentMethod } from "./methods";
import { cartOf, complete, type Payment } from "./Payment";
import { payByGiftCard } from "./payByGiftCard";
import { payByNewCard } from "./payByNewCard";
import { payBySavedCard } from "./payBySavedCard";
import { payByWallet } from "./payByWallet";
import { findOrder } from "./recoverOrder";
import { serverMustValidateCVV } from "./securityCode";
import { forgetSentPayment, mayBeOrdered } from "./sentPayment";
import { ARRIVAL_MS, showOrder } from "./showOrder";

export interface PaymentRequest extends Payment {
	/** The id of one of the cart's payment methods. */
	paymentMethod?: string | null;
}

/** Pays, and returns the order. Returns undefined when the customer closes the form for a card or a gift card. */
export type Way = (payment: Payment) => Promise<PlaceOrder | undefined>;

/** After this time, the customer has seen the confirmation. */
const READING_MS = 1500;

const startPayment = once();

/**
 * Pays for a copy of the cart, from the customer's tap to the page of the order. Calls back twice
 * after a purchase: when the order shows, and when there is a new cart.
 */
export function payCart(
	{ paymentMethod, ...options }: PaymentRequest,
	done: Callback = () => {},
): void {
	if (!paymentMethod)
		throw new Error("Cannot proceed with checkout without a paymentMethod!");
	const payment = complete(options);
	const model = cartOf(payment).clone();
	const means = findMethod(paymentMethod)?.means;
	if (!means) throw new Error("Invalid payment method");
	const onShown = () => queueMicrotask(done);
	callBack(
		buyOnce({ ...payment, model }, paymentMethod, onShown, ways[means]),
		done,
	);
}

/** Does nothing while another payment is under way. */
async function buyOnce(...args: Parameters<typeof buy>): Promise<void> {
	await startPayment((release) => buy(...args).finally(release));
}

/**
 * Shows the order that an earlier payment for this cart has made, or else pays by `payBy` and shows
 * the new one. Then a new cart takes the place of the one that was bought. When the result stays
 * unclear, an order that comes later is shown, too.
 */
async function buy(
	payment: Payment,
	paymentMethod: string,
	onShown: () => void,
	payBy?: Way,
): Promise<void> {
	stopLooking();
	const cart = cartOf(payment);
	const { catchUp } = context.cart;
	const code = cart.getCode();
	let isShown = false;
	// The cart at the shop mustn't change while it is paid.
	catchUp.hold();
	try {
		const earlier = await covered(
			() => findOrder(payment, paymentMethod),
			payment.loadingScreen,
		);
		const order = earlier ?? (await payBy?.(payment));
		if (!order || isAnotherCustomer(payment)) return;
		isShown = true;
		showOrder(order, payment);
		onShown();
		// If the app is closed before the customer can read this, the next start tells it again.
		setTimeout(() => {
			if (mayBeOrdered(code)) forgetSentPayment();
		}, READING_MS);
		// The page below still shows the cart.
		await pause(ARRIVAL_MS);
		await replaceCart(code);
	} finally {
		catchUp.release();
		if (!isShown && mayBeOrdered(cart.getCode()))
			lookForOrder(cart, () => buyOnce(payment, paymentMethod, onShown));
	}
}

const ways: Record<NonNullable<PaymentMethod["means"]>, Way> = {
	card: payByCard,
	wallet: payByWallet,
	giftCard: payByGiftCard,
};

/**
 * Pays with the saved card, unless there is none or its security code is missing. Then it asks for
 * a card. An error gets the code by which callers recognise a failed payment by card.
 */
export async function payByCard(
	payment: Payment,
): Promise<PlaceOrder | undefined> {
	const isKnown =
		!payment.asksForCard &&
		isFastCheckoutAvailable() &&
		(payment.cvv || !serverMustValidateCVV(payment.card));
	try {
		return await (isKnown ? payBySavedCard(payment) : payByNewCard(payment));
	} catch (failure) {
		const code = "CYBERSOURCE_PAYMENT_ERROR";
		throw Object.assign(Object(failure), { code });
	}
}

/** Whether another customer has signed in meanwhile, who mustn't see the order. */
function isAnotherCustomer(payment: Payment): boolean {
	const { owner = env.API_USER_ANONYMOUS } = cartOf(payment);
	const isCustomers = owner !== env.API_USER_ANONYMOUS;
	return isCustomers && context.auth.isLoggedIn() && owner !== getUserId();
}

/**
 * Creates a new cart, unless the app has another cart than the paid one already. That is looked up
 * in the cart's turn, because a product that is just being added can also bring a new cart.
 */
async function replaceCart(paid: string | undefined): Promise<void> {
	const { cart } = context;
	try {
		await cart.turns.take(async () => {
			if (cart.getCode() === paid) await createCart(cart);
		});
	} catch (failure) {
		cart.catchUp.begin();
		throw failure;
	} finally {
		// The report to the analysts takes the lines from the copy that was paid.
		cart.flushClearedData();
	}
}
