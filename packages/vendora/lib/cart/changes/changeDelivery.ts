import { create } from "classbin";
import { answerOf } from "../../core/requests/promises";
import type Cart from "../Cart";
import { findSubstitute } from "../findSubstitute";
import { ensureCart } from "../flow/findCart";
import { forgetPickUp } from "../pickUp";
import { type ChangeOptions, makeChange } from "./makeChange";

/** Sets another delivery method, and forgets the store that a guest had chosen for the former one. */
export function changeDelivery(
	cart: Cart,
	code: string,
	options?: ChangeOptions,
): Promise<void> {
	return cart.turns.take(() => setMethod(cart, code, options));
}

/**
 * Sets the first method on offer when the cart has none, or one that isn't on offer any more. It
 * decides only when its turn comes, because an earlier change may still choose the collection in a
 * store.
 */
export function replaceDelivery(cart: Cart): Promise<void> {
	return cart.turns.take(async () => {
		const method = findSubstitute(cart);
		if (method) await setMethod(cart, String(method.id));
	});
}

async function setMethod(
	cart: Cart,
	code: string,
	options?: ChangeOptions,
): Promise<void> {
	try {
		await ensureCart(cart);
		const method = create("CartDeliveryMethod", { code }, { parent: cart });
		const change = {
			async send() {
				await answerOf((done) => method.setToCart(done));
				cart.deliveryMethod.clear({ silent: true }).set({ code });
			},
			isShown: () => cart.deliveryMethod.id === code,
		};
		await makeChange(cart, change, options);
	} finally {
		forgetPickUp();
		cart.shippingAddress.refreshStoreInfo();
	}
}
