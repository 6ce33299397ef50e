import context from "ambientbox";
import { l } from "../../core/country/localizations";
import { judge } from "../../core/requests/failures";
import type Cart from "../Cart";
import type CartEntry from "../CartEntry";
import { findLine } from "../findLine";
import { ensureCart } from "../flow/findCart";
import { saveQuantity } from "./lineRequests";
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
		return cart.turns.take(() => sendWhenDue(cart, line));
	}
	const { answer = null } = await removeLine(cart, line);
	context.pubsub.trigger("analytics", "cart_remove", { products: [line] });
	return answer;
}

async function sendWhenDue(cart: Cart, asked: CartEntry): Promise<unknown> {
	const find = () => findLine(cart.entries.models, asked);
	/** The quantity that was last sent. */
	let sent: number | undefined;
	/** Sends the quantity, and again for as long as the customer has changed it meanwhile. */
	const send = async () => {
		let answer: unknown = null;
		for (let line = find(); line?.isAhead(); line = find()) {
			const { quantity } = line.attributes;
			sent = quantity;
			try {
				answer = await saveQuantity(line, quantity);
				// The stock check had refused another quantity.
				line.unset("_serverErrorOutOfStock");
				if (line.get("quantity") === quantity) line.savedQuantity = quantity;
			} catch (failure) {
				const isChanged = line.get("quantity") !== quantity;
				if (judge(failure) !== "refused" || !isChanged) throw failure;
			}
		}
		return answer;
	};
	try {
		await ensureCart(cart);
		if (find()?.isAhead() === false) return null;
		// For a line that is gone, this is the error, unless the shop has given another one.
		let refusal: unknown = new Error(l("PRODUCTS->PRODUCT_NOT_FOUND"));
		const { answer = null } = await makeChange(cart, {
			async send() {
				if (!find()) throw refusal;
				try {
					return await send();
				} catch (failure) {
					refusal = failure;
					throw failure;
				}
			},
			isShown: () => sent !== undefined && find()?.savedQuantity === sent,
		});
		return answer;
	} catch (failure) {
		find()?.fallBack();
		throw failure;
	}
}
