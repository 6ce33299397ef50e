import context from "ambientbox";
import { request } from "../../cart/flow/request";
import { l } from "../../core/country/localizations";
import { answerOf } from "./answerOf";
import { covered } from "./covered";
import { isFastCheckoutAvailable } from "./fastCheckout";
import { cartOf, type Payment } from "./Payment";

/** Throws when the cart can't be bought. Otherwise all is there that the checkout asks. */
export async function prepare(payment: Payment): Promise<void> {
	const { auth, collections, user } = context;
	const cart = cartOf(payment);
	if (cart.isEmpty()) throw new Error(l("CHECKOUT->EMPTY_CART"));
	const [method] = cart.deliveryMethods.models;
	const cards = isFastCheckoutAvailable() ? collections.creditCards : undefined;
	await covered(payment.loadingScreen, () =>
		Promise.all([
			answerOf((done) => cart.checkAuthorization(done)),
			cart.deliveryMethod.isNew() &&
				method &&
				answerOf((done) => cart.changeDeliveryMethod(method, done)),
			auth.isLoggedIn() &&
				user &&
				request((handlers) => user.addresses.fetch(handlers)),
			request((handlers) => cart.paymentMethods.fetch(handlers)),
			cards && request((handlers) => cards.fetch(handlers)),
		]),
	);
}
