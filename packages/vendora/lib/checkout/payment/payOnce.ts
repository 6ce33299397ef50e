import context from "ambientbox";
import type PlaceOrder from "../PlaceOrder";
import { answerOf } from "./answerOf";
import { covered } from "./covered";
import { cartOf, type Payment } from "./Payment";
import { findEarlierOrder } from "./settle";

let isPaying = false;

/**
 * Pays for a cart, unless somebody is paying already. `confirm` hears of the order at once;
 * then a new cart takes the place of the one that was bought.
 */
export async function payOnce(
	payment: Payment,
	paymentMethod: string,
	pay: (payment: Payment) => Promise<PlaceOrder | undefined>,
	confirm: (order: PlaceOrder) => void,
): Promise<void> {
	if (isPaying) return;
	isPaying = true;
	try {
		const earlier = await covered(payment.loadingScreen, () =>
			findEarlierOrder(payment, paymentMethod),
		);
		const order = earlier ?? (await pay(payment));
		if (!order) return;
		confirm(order);
		await replaceCart(cartOf(payment).getCode());
	} finally {
		isPaying = false;
	}
}

/** Another one may be there already, with something in it. */
async function replaceCart(paid: string | undefined): Promise<void> {
	const { cart } = context;
	if (cart.getCode() !== paid) return;
	await answerOf((done) => cart.createNewRemoteCart(done));
	// The analysts hear of the lines from the cart that was paid.
	cart.flushClearedData();
}
