import context from "ambientbox";
import { l } from "../../core/country/localizations";
import { judge } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import type Cart from "../Cart";
import type CartEntry from "../CartEntry";
import { findLine } from "../findLine";
import { ensureCart } from "../flow/findCart";
import { makeChange } from "./makeChange";
import { removeLine } from "./removeLine";

/**
 * Shows the new quantity at once, and sends it when the cart has a turn for it. If the customer
 * changes it again before that, only the last quantity is sent.
 */
export async function changeQuantity(
	cart: Cart,
	line: CartEntry,
	change: number,
): Promise<unknown> {
	const step = Number.isFinite(change) ? change : 1;
	const quantity = (line.get("quantity") ?? 0) + step;
	if (quantity > 0) {
		line.set({ quantity });
		return cart.turns.take(() => saveQuantity(cart, line));
	}
	const { answer = null } = await removeLine(cart, line);
	context.pubsub.trigger("analytics", "cart_remove", { products: [line] });
	return answer;
}

async function saveQuantity(cart: Cart, asked: CartEntry): Promise<unknown> {
	const find = () => findLine(cart.entries.models, asked);
	try {
		await ensureCart(cart);
		if (find()?.isAhead() === false) return null;
		// For a line that is gone, this is the error, unless the shop has given another one.
		let refusal: unknown = new Error(l("PRODUCTS->PRODUCT_NOT_FOUND"));
		const { answer = null } = await makeChange(cart, {
			async send() {
				if (!find()) throw refusal;
				try {
					return await sendQuantity(find);
				} catch (failure) {
					refusal = failure;
					throw failure;
				}
			},
			isShown: () => find()?.isAhead() === false,
		});
		return answer;
	} catch (failure) {
		find()?.fallBack();
		throw failure;
	}
}

/** Sends the quantity, and again for as long as the customer has changed it meanwhile. */
async function sendQuantity(
	find: () => CartEntry | undefined,
): Promise<unknown> {
	let answer: unknown = null;
	for (let line = find(); line?.isAhead(); line = find()) {
		const quantity = line.get("quantity");
		try {
			answer = await saveLine(line, quantity);
			// The stock check had refused another quantity.
			line.unset("_serverErrorOutOfStock");
			if (line.get("quantity") === quantity) line.savedQuantity = quantity;
		} catch (failure) {
			if (judge(failure) !== "refused") throw failure;
			if (line.get("quantity") !== quantity) continue;
			line.fallBack();
			throw failure;
		}
	}
	return answer;
}

function saveLine(line: CartEntry, quantity?: number): Promise<unknown> {
	const options = { patch: true, attrs: { quantity } };
	return request((handlers) => line.save(null, { ...options, ...handlers }));
}
