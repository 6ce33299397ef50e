import context from "ambientbox";
import { covered } from "../../core/requests/covered";
import { once } from "../../core/requests/once";
import { answerOf } from "../../core/requests/promises";
import { getUserId } from "../../core/signIn/user";
import type PlaceOrder from "../PlaceOrder";
import { cartOf, type Payment } from "./Payment";
import { findEarlierOrder } from "./settle";
import { forgetUnclear, isInDoubt } from "./unclear";

type Way = (payment: Payment) => Promise<PlaceOrder | undefined>;

const startPayment = once();
let stopWaiting = () => {};

/**
 * Pays for a cart, unless another payment is under way. `confirm` gets the order at once;
 * then a new cart takes the place of the one that was bought.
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
	stopWaiting();
	const { catchUp } = context.cart;
	// What she pays for mustn't change at the shop meanwhile.
	catchUp.hold();
	try {
		const earlier = await covered(
			() => findEarlierOrder(payment, paymentMethod),
			payment.loadingScreen,
		);
		const order = earlier ?? (await payBy(payment));
		if (!order || isSomebodyElse(payment)) return;
		forgetUnclear();
		confirm(order);
		await replaceCart(cartOf(payment).getCode());
	} catch (failure) {
		if (isSomebodyElse(payment)) return;
		const cart = cartOf(payment);
		if (isInDoubt(cart.getCode()) && cart.owner === getUserId())
			waitForNews(() => payOnce(payment, paymentMethod, findNothing, confirm));
		throw failure;
	} finally {
		catchUp.release();
	}
}

/** Another customer has signed in meanwhile: she hears nothing of it. */
function isSomebodyElse(payment: Payment): boolean {
	const { owner = env.API_USER_ANONYMOUS } = cartOf(payment);
	const isCustomers = owner !== env.API_USER_ANONYMOUS;
	return isCustomers && context.auth.isLoggedIn() && owner !== getUserId();
}

/** When the line is back, and the shop gives another cart, it has taken the former one. */
function waitForNews(ask: () => Promise<void>): void {
	const { cart } = context;
	const onReplace = () => ask().catch(() => {});
	cart.once("change:code", onReplace);
	cart.catchUp.begin();
	stopWaiting = () => cart.off("change:code", onReplace);
}

const findNothing: Way = async () => undefined;

/** Another one may be there already, with something in it. */
async function replaceCart(paid: string | undefined): Promise<void> {
	const { cart } = context;
	if (cart.getCode() !== paid) return;
	try {
		await answerOf((done) => cart.createNewRemoteCart(done));
	} catch (failure) {
		cart.catchUp.begin();
		throw failure;
	} finally {
		// The analysts hear of the lines from the cart that was paid.
		cart.flushClearedData();
	}
}
