import context from "ambientbox";
import { covered } from "../../core/requests/covered";
import { once } from "../../core/requests/once";
import { answerOf } from "../../core/requests/promises";
import { getUserId } from "../../core/signIn/user";
import type PlaceOrder from "../PlaceOrder";
import { lookForOrder, stopLooking } from "./lookForOrder";
import { cartOf, type Payment } from "./Payment";
import { expectSeen } from "./seen";
import { findOrder } from "./settle";
import { forgetUnclear, isInDoubt } from "./unclear";

type Way = (payment: Payment) => Promise<PlaceOrder | undefined>;

/** After this time, the customer has seen the confirmation. */
const READING_MS = 1500;

const startPayment = once();

/**
 * Pays for a cart, unless another payment is under way. `confirm` gets the order at once;
 * then a new cart takes the place of the one that was bought. After an unclear payment, an
 * order that comes later is confirmed, too.
 */
export async function payOnce(...args: Parameters<typeof pay>): Promise<void> {
	await startPayment((release) => pay(...args).finally(release));
}

async function pay(
	payment: Payment,
	paymentMethod: string,
	payBy: Way,
	confirm: (order: PlaceOrder) => void,
): Promise<void> {
	stopLooking();
	const cart = cartOf(payment);
	const { catchUp } = context.cart;
	const code = cart.getCode();
	let isConfirmed = false;
	// The cart at the shop mustn't change while it is paid.
	catchUp.hold();
	try {
		const earlier = await covered(
			() => findOrder(payment, paymentMethod),
			payment.loadingScreen,
		);
		// Before the customer fills in the form for a card.
		if (!earlier && payment.seen) expectSeen(cart, payment.seen);
		const order = earlier ?? (await payBy(payment));
		if (!order || isAnotherCustomer(payment)) return;
		isConfirmed = true;
		confirm(order);
		// If the app is closed before the customer can read this, the next start tells it again.
		setTimeout(() => {
			if (isInDoubt(code)) forgetUnclear();
		}, READING_MS);
		await replaceCart(code);
	} finally {
		catchUp.release();
		if (!isConfirmed && isInDoubt(cart.getCode()))
			lookForOrder(cart, () =>
				payOnce(payment, paymentMethod, findNothing, confirm),
			);
	}
}

const findNothing: Way = async () => undefined;

/** Whether another customer has signed in meanwhile, who mustn't see the order. */
function isAnotherCustomer(payment: Payment): boolean {
	const { owner = env.API_USER_ANONYMOUS } = cartOf(payment);
	const isCustomers = owner !== env.API_USER_ANONYMOUS;
	return isCustomers && context.auth.isLoggedIn() && owner !== getUserId();
}

/** Creates a new cart, unless the app has another cart than the paid one already. */
async function replaceCart(paid: string | undefined): Promise<void> {
	const { cart } = context;
	if (cart.getCode() !== paid) return;
	try {
		await answerOf((done) => cart.createNewRemoteCart(done));
	} catch (failure) {
		cart.catchUp.begin();
		throw failure;
	} finally {
		// The report to the analysts takes the lines from the copy that was paid.
		cart.flushClearedData();
	}
}
