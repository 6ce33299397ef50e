import { create } from "classbin";
import { answerOf } from "../../core/requests/promises";
import type Cart from "../Cart";
import { ensureCart } from "../flow/findCart";
import { forgetPickUp } from "../pickUp";
import { type ChangeOptions, makeChange } from "./makeChange";

/** Sets another delivery method, and forgets the store that a guest had chosen for the former one. */
export function changeDelivery(
	cart: Cart,
	code: string,
	options?: ChangeOptions,
): Promise<void> {
	return cart.turns.take(async () => {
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
	});
}
