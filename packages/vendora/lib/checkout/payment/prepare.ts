import context from "ambientbox";
import type Cart from "../../cart/Cart";
import { l } from "../../core/country/localizations";
import { covered } from "../../core/requests/covered";
import { answerOf, request } from "../../core/requests/promises";
import { expectQuantities } from "./expectQuantities";
import { isFastCheckoutAvailable } from "./fastCheckout";
import { cartOf, type Payment } from "./Payment";

/** Throws when the cart can't be bought. Otherwise all is there that the checkout asks. */
export async function prepare(payment: Payment): Promise<void> {
	const { collections } = context;
	const cart = cartOf(payment);
	if (cart.isEmpty()) throw new Error(l("CHECKOUT->EMPTY_CART"));
	const cards = isFastCheckoutAvailable() ? collections.creditCards : undefined;
	const checkQuantities = expectQuantities(cart);
	await covered(
		() =>
			Promise.all([
				answerOf((done) => cart.checkAuthorization(done)),
				ensureDelivery(cart),
				fetchAddressBook(),
				request((handlers) => cart.paymentMethods.fetch(handlers)),
				cards && request((handlers) => cards.fetch(handlers)),
			]),
		payment.loadingScreen,
	);
	checkQuantities();
}

/** Who hasn't chosen how it is sent gets the first way on offer, which the cart's page may not know yet. */
async function ensureDelivery(cart: Cart): Promise<void> {
	const { deliveryMethod, deliveryMethods } = cart;
	if (!deliveryMethod.isNew()) return;
	if (deliveryMethods.length === 0)
		await request((handlers) => deliveryMethods.fetch(handlers));
	const [method] = deliveryMethods.models;
	if (method) await answerOf((done) => cart.changeDeliveryMethod(method, done));
}

/** Over a bad line a customer can be signed in without her record. */
async function fetchAddressBook(): Promise<void> {
	const { auth } = context;
	if (!auth.isLoggedIn()) return;
	if (!context.user) await answerOf((done) => auth.fetchUser(done));
	const { addresses } = context.user ?? {};
	if (addresses) await request((handlers) => addresses.fetch(handlers));
}
