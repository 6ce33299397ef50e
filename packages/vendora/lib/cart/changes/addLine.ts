import context from "ambientbox";
import type { Failure } from "../../core/requests/failures";
import type Cart from "../Cart";
import CartEntry from "../CartEntry";
import type { CartEntryAttributes } from "../CartEntryAttributes";
import { faultOfCart } from "../flow/failedChange";
import { ensureCart, findCart, replaceCart } from "../flow/findCart";
import { createLine, deleteLine, saveQuantity } from "./lineRequests";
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
		let before = count();
		const send = () => {
			if (!context.auth.isLoggedIn()) cart.isGuestCartEmpty = false;
			return createLine(cart, attributes, options);
		};
		const { answer } = await makeChange(cart, {
			async send() {
				try {
					return await send();
				} catch (failure) {
					const fault = faultOfCart(failure as Failure);
					if (!fault) throw failure;
					await (fault === "gone" ? findCart(cart) : replaceCart(cart));
					before = count();
					return await send();
				}
			},
			isShown: () => count() >= before + quantity,
			addsUp: true,
		});
		if (count() === before + 2 * quantity)
			await takeBack(cart, code, quantity).catch(() => {});
		if (answer?.isNew() === false) return answer;
		// The line was saved, and only the answer got lost.
		return findLast(cart, code) ?? new CartEntry();
	});
}

/** A browser or a proxy can send a request twice. Takes the second half of the new pieces out again. */
async function takeBack(
	cart: Cart,
	sku: string,
	quantity: number,
): Promise<void> {
	const wanted = countPieces(cart, sku) - quantity;
	await makeChange(cart, {
		async send() {
			const line = findLast(cart, sku);
			const left = (line?.savedQuantity ?? 0) - quantity;
			if (!line) return;
			if (left > 0) line.set({ quantity: left });
			await (left > 0 ? saveQuantity(line, left) : deleteLine(line));
		},
		isShown: () => countPieces(cart, sku) === wanted,
	});
}

function findLast({ entries }: Cart, sku: string): CartEntry | undefined {
	return entries.models.findLast((line) => line.get("product")?.code === sku);
}

export function countPieces({ entries }: Cart, sku?: string): number {
	return entries
		.filter((line) => line.get("product")?.code === sku)
		.reduce((sum, { savedQuantity = 0 }) => sum + savedQuantity, 0);
}
