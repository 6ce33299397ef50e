import context from "ambientbox";
import type { Failure } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import type Cart from "../Cart";
import CartEntry from "../CartEntry";
import type { CartEntryAttributes } from "../CartEntryAttributes";
import { faultOfCart } from "../flow/failedChange";
import { ensureCart, findCart, replaceCart } from "../flow/findCart";
import { makeChange } from "./makeChange";

/** Puts a product or a gift card into the cart, and gives its line. */
export function addLine(
	cart: Cart,
	attributes: CartEntryAttributes,
	options: { customAction?: string } = {},
): Promise<CartEntry> {
	const { code = "", quantity = 1 } = attributes;
	const count = () => countPieces(cart, code);
	return cart.turns.take(async () => {
		await ensureCart(cart);
		let line = new CartEntry();
		let before = count();
		const save = () => {
			if (!context.auth.isLoggedIn()) cart.isGuestCartEmpty = false;
			line = new CartEntry({}, { collection: cart.entries });
			return request((handlers) =>
				line.save(attributes, { ...options, ...handlers }),
			);
		};
		await makeChange(cart, {
			async send() {
				try {
					await save();
				} catch (failure) {
					const fault = faultOfCart(failure as Failure);
					if (!fault) throw failure;
					await (fault === "gone" ? findCart(cart) : replaceCart(cart));
					before = count();
					await save();
				}
			},
			isShown: () => count() >= before + quantity,
		});
		if (!line.isNew()) return line;
		// The line was saved, and only the answer got lost.
		const isIt = (other: CartEntry) => other.get("product")?.code === code;
		return cart.entries.models.findLast(isIt) ?? line;
	});
}

function countPieces({ entries }: Cart, sku: string): number {
	return entries
		.filter((line) => line.get("product")?.code === sku)
		.reduce((sum, { savedQuantity = 0 }) => sum + savedQuantity, 0);
}
