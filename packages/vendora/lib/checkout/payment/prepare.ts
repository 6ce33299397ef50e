import context from "ambientbox";
import { inTime } from "platform/inTime";
import type Cart from "../../cart/Cart";
import { replaceDelivery } from "../../cart/changes/changeDelivery";
import { l } from "../../core/country/localizations";
import { whenFetched } from "../../core/records/whenFetched";
import { covered } from "../../core/requests/covered";
import { answerOf, request } from "../../core/requests/promises";
import { hasStore, isCollected } from "./delivery";
import { expectQuantities } from "./expectQuantities";
import { isFastCheckoutAvailable } from "./fastCheckout";
import { fetchAddressBook } from "./fetchAddressBook";
import { cartOf, type Payment } from "./Payment";
import { expectSeen, summarizeCart } from "./seen";

/** Fetches what the checkout needs. Throws when the cart can't be bought. */
export async function prepare(payment: Payment): Promise<void> {
	const cart = cartOf(payment);
	if (cart.isEmpty()) throw new Error(l("CHECKOUT->EMPTY_CART"));
	if (isCollected(cart) && !hasStore(cart))
		throw new Error(l("CHECKOUT_ANONYMOUS->STORE_NOT_SELECTED"));
	const checkQuantities = expectQuantities(cart);
	const { goods } = summarizeCart(cart);
	await covered(
		() =>
			Promise.all([
				answerOf((done) => cart.checkAuthorization(done)),
				ensureDelivery(cart),
				fetchAddressBook(),
				request((handlers) => cart.paymentMethods.fetch(handlers)),
				fetchCards(),
				fetchStores(cart),
			]),
		payment.loadingScreen,
	);
	checkQuantities();
	// The cart may have been read again, and the checkout hides its lines.
	expectSeen(cart, { goods });
}

/** Chooses the first delivery method on offer when the customer hasn't chosen one. */
async function ensureDelivery(cart: Cart): Promise<void> {
	const { deliveryMethod, deliveryMethods } = cart;
	if (!deliveryMethod.isNew()) return;
	if (deliveryMethods.length === 0)
		await request((handlers) => deliveryMethods.fetch(handlers));
	await replaceDelivery(cart);
}

/**
 * The saved cards decide whether the checkout has only one page. Right after the start they may be
 * missing. If they don't come soon, the checkout opens without them.
 */
async function fetchCards(): Promise<void> {
	const { auth, collections, countrySettings } = context;
	const { creditCards: cards } = collections;
	if (!cards || !auth.isLoggedIn()) return;
	if (isFastCheckoutAvailable())
		await request((handlers) => cards.fetch(handlers));
	else if (countrySettings?.isFastCheckoutEnabled())
		await answerOf((done) =>
			whenFetched(
				cards,
				inTime(() => done()),
			),
		);
}

/** Waits for the list of stores. The app knows only the code of a guest's store, and finds its address in this list. */
async function fetchStores(cart: Cart): Promise<void> {
	const { stores } = context.collections;
	if (isCollected(cart))
		await answerOf((done) => whenFetched(stores, () => done()));
}
