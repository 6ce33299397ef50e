/*
 * Compares each entry of a cart with the stock for the cart's country and collects all that fall
 * short before it throws. It changes nothing itself, so placeOrder runs it first.
 */
import type { Cart, Entry } from "../carts/Cart";
import { stockOf } from "../carts/stock";
import { inLanguageOf } from "../customers/refuse";
import type { Call } from "../http/call";
import { Failure } from "../http/failure";
import type { Sandbox } from "../sandbox";

const SOLD_OUT = {
	en: "Some of your items are no longer available in this quantity",
	it: "Alcuni articoli non sono più disponibili in questa quantità",
	es: "Algunos artículos ya no están disponibles en esta cantidad",
};

/** Throws when the shop has too few pieces of a size in the cart. The error lists these sizes. */
export function checkStock(
	{ database }: Sandbox,
	{ country, entries }: Cart,
	call: Pick<Call, "query">,
): void {
	// Gift cards have no stock to run out. Asking for exactly what is left passes: with 3 in
	// stock, 3 is fine and 4 is missing.
	const isMissing = ({ sku, quantity, giftCard }: Entry) =>
		!giftCard && quantity > stockOf(database, country, sku);
	const missing = entries.filter(isMissing);
	if (missing.length === 0) return;
	throw new Failure(409, {
		errors: [
			{
				type: "InsufficientStockError",
				reason: "noStock",
				message: inLanguageOf(call, SOLD_OUT),
				subject: "cart",
			},
		],
		productsOutOfStock: missing.map(({ sku }) => ({ code: sku })),
	});
}
