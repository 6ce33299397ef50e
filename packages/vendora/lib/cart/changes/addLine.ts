import context from "ambientbox";
import type { Failure } from "../../core/requests/failures";
import type Cart from "../Cart";
import CartEntry from "../CartEntry";
import type { CartEntryAttributes } from "../CartEntryAttributes";
import { isCartBroken } from "../flow/failedChange";
import { ensureLines, hasCurrentLines, replaceCart } from "../flow/findCart";
import { createLine, deleteLine, saveQuantity } from "./lineRequests";
import { makeChange } from "./makeChange";

/** Puts a product or a gift card into the cart, and returns its line. */
export function addLine(
	cart: Cart,
	attributes: CartEntryAttributes,
	options: { customAction?: string } = {},
): Promise<CartEntry> {
	const { code, quantity = 1 } = attributes;
	// The line of a gift card can have another code than the one that was ordered.
	const isAlike = (line: CartEntry) =>
		options.customAction === "giftcard"
			? line.isGiftcard()
			: line.isFor({ code });
	const count = () => countPieces(cart, isAlike);
	return cart.turns.take(async () => {
		await ensureLines(cart);
		const isCounted = hasCurrentLines(cart);
		let before = count();
		const send = () => {
			// Another cart may have taken the place of one that is gone or broken.
			before = count();
			if (!context.auth.isLoggedIn()) cart.isGuestCartEmpty = false;
			return createLine(cart, attributes, options);
		};
		const { answer } = await makeChange(cart, {
			async send() {
				try {
					return await send();
				} catch (failure) {
					if (!isCartBroken(failure as Failure)) throw failure;
					await replaceCart(cart);
					return await send();
				}
			},
			isShown: () => count() >= before + quantity,
			addsUp: true,
		});
		// Without a count from right before, another device may have added the same product.
		if (isCounted && count() === before + 2 * quantity)
			await removeDuplicates(cart, isAlike, quantity).catch(() => {});
		if (answer?.isNew() === false) return answer;
		// The line was saved, and only the answer got lost.
		return cart.entries.models.findLast(isAlike) ?? new CartEntry();
	});
}

/** Removes the pieces that were added twice: a browser or a proxy can send a request a second time. */
async function removeDuplicates(
	cart: Cart,
	isAlike: (line: CartEntry) => boolean,
	quantity: number,
): Promise<void> {
	const wanted = countPieces(cart, isAlike) - quantity;
	await makeChange(cart, {
		async send() {
			const line = cart.entries.models.findLast(isAlike);
			const left = (line?.savedQuantity ?? 0) - quantity;
			if (!line) return;
			if (left > 0) line.set({ quantity: left });
			await (left > 0 ? saveQuantity(line, left) : deleteLine(line));
		},
		isShown: () => countPieces(cart, isAlike) === wanted,
	});
}

function countPieces(
	{ entries }: Cart,
	isAlike: (line: CartEntry) => boolean,
): number {
	return entries
		.filter(isAlike)
		.reduce((sum, { savedQuantity = 0 }) => sum + savedQuantity, 0);
}
