/*
 * Takes a gift card off the cart in a turn of its own, after `ensureCart` has settled which cart
 * is meant.
 */
import { request } from "../../core/requests/promises";
import type GiftCard from "../../giftCards/GiftCard";
import type Cart from "../Cart";
import { ensureCart } from "../flow/findCart";
import { makeChange } from "./makeChange";

/** Removes a gift card that pays for the cart. */
export function removeGiftCard(cart: Cart, card: GiftCard): Promise<void> {
	const options = { wait: true, cart };
	return cart.turns.take(async () => {
		await ensureCart(cart);
		await makeChange(cart, {
			send: () =>
				request((handlers) => card.destroy({ ...options, ...handlers })),
			// The ids are compared as strings. The change shows once the list lacks this card.
			isShown: () => !cart.giftCards.get(String(card.id)),
		});
	});
}
