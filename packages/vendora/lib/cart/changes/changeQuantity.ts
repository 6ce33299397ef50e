import context from "ambientbox";
import { l } from "../../core/country/localizations";
import { judge } from "../../core/requests/failures";
import type Cart from "../Cart";
import type CartEntry from "../CartEntry";
import { findLine } from "../findLine";
import { ensureLines } from "../flow/findCart";
import { saveQuantity } from "./lineRequests";
import { type Change, makeChange } from "./makeChange";
import { removeLine } from "./removeLine";

/**
 * Shows the new quantity at once, and sends it when all earlier changes of the cart have ended. If
 * the customer changes it again before that, only the last quantity is sent.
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
	try {
		await ensureLines(cart);
		if (find()?.isAhead() === false) return null;
		const { answer = null } = await makeChange(cart, toChange(find));
		return answer;
	} catch (failure) {
		find()?.fallBack();
		throw failure;
	}
}

/** Sends the quantity of a line. If the customer changes it meanwhile, the new quantity is sent after it. */
function toChange(find: () => CartEntry | undefined): Change<unknown> {
	let sent: number | undefined;
	// The error for a line that is gone. If the shop has refused a quantity before, that failure
	// replaces it.
	let refusal: unknown = new Error(l("PRODUCTS->PRODUCT_NOT_FOUND"));
	return {
		async send() {
			if (!find()) throw refusal;
			let answer: unknown = null;
			for (let line = find(); line?.isAhead(); line = find()) {
				const { quantity } = line.attributes;
				sent = quantity;
				try {
					answer = await saveQuantity(line, quantity);
					// The mark of the stock check was about another quantity.
					line.unset("_serverErrorOutOfStock");
					if (line.get("quantity") === quantity) line.savedQuantity = quantity;
				} catch (failure) {
					const isChanged = line.get("quantity") !== quantity;
					if (judge(failure) === "refused" && isChanged) continue;
					refusal = failure;
					throw failure;
				}
			}
			return answer;
		},
		isShown: () => sent !== undefined && find()?.savedQuantity === sent,
	};
}
