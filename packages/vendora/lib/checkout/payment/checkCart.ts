import type Cart from "../../cart/Cart";
import { LAG_MS } from "../../cart/flow/findCart";
import { l } from "../../core/country/localizations";
import { pause } from "../../core/helpers/pause";
import { judge } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import { getUserId } from "../../core/signIn/user";
import { cartOf, type Payment } from "./Payment";
import { PaymentError } from "./PaymentError";
import { expectSeen, findChange, summarizeCart } from "./seen";

/** A request that can be answered with the cart: the repair of its invoice address, or a plain read. */
type Source = "repair" | "read";

/**
 * Called right before a cart is paid. Asks the shop to repair the invoice address, and reads the
 * cart. Throws when it isn't as the payment has copied it from the customer's screen: a sale may have
 * ended, or another device has changed the cart. When the shop can't be asked, the payment goes on.
 */
export async function checkCart(payment: Payment): Promise<void> {
	const cart = cartOf(payment);
	const seen = summarizeCart(cart);
	await readFrom(cart, ["repair", "read", "read"]);
	if (findChange(cart, seen)) {
		// The answer can be older than the customer's own last change.
		await pause(LAG_MS);
		await readFrom(cart, ["read", "read"]);
	}
	expectSeen(cart, seen);
}

/**
 * Sends one request after the other, until the whole cart has come. The answer to the repair may lack
 * it. A failed read is repeated after a pause, because nothing else notices a change before the
 * customer is charged. A cart is only gone when the shop has said so twice.
 */
async function readFrom(cart: Cart, sources: Source[]): Promise<void> {
	let hasFailed = false;
	let misses = 0;
	for (const source of sources) {
		if (hasFailed) await pause(LAG_MS);
		const isRepair = source === "repair";
		const options = isRepair ? { customAction: "repairPaymentAddress" } : {};
		try {
			const answer = await request<{ entries?: unknown } | null>((handlers) =>
				cart.fetch({ ...options, ...handlers }),
			);
			if (!isRepair || answer?.entries) return;
		} catch (failure) {
			// After the end of the session, the wallet would ask the customer for a payment in vain.
			if (cart.owner !== getUserId()) throw failure;
			const verdict = judge(failure);
			if (verdict === "silent") return;
			if (isRepair) continue;
			if (verdict === "gone") misses += 1;
			if (misses === 2) throw new PaymentError(l("CHECKOUT->EMPTY_CART"));
			hasFailed = true;
		}
	}
}
