import context from "ambientbox";
import { create } from "classbin";
import type Cart from "../Cart";
import { STORE_ADDRESS } from "../CartAddress";
import { ensureCart } from "../flow/findCart";
import { type ChangeOptions, makeChange } from "./makeChange";

/** Who fetches a guest's order from a store. */
const CONTACT_ADDRESS = "cart:contactAddress";

/** Sends the cart in another way. The store of the former one, if there was one, is forgotten. */
export function changeDelivery(
	cart: Cart,
	code: string,
	options?: ChangeOptions,
): Promise<void> {
	const { settings } = context;
	return cart.turns.take(async () => {
		try {
			await ensureCart(cart);
			const method = create("CartDeliveryMethod", { code }, { parent: cart });
			const change = {
				async send() {
					await new Promise<void>((resolve, reject) =>
						method.setToCart((error) => (error ? reject(error) : resolve())),
					);
					cart.deliveryMethod.clear({ silent: true }).set({ code });
				},
				isShown: () => cart.deliveryMethod.id === code,
			};
			await makeChange(cart, change, options);
		} finally {
			settings.remove(STORE_ADDRESS);
			settings.remove(CONTACT_ADDRESS);
			cart.shippingAddress.refreshStoreInfo();
		}
	});
}
