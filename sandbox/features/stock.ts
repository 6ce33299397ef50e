/*
 * Reports how many pieces of each requested size a store has on its floor and in its stockroom,
 * and checks the requests for stock notifications. These are only checked: nothing is stored or
 * sent here.
 */
import type { Texts } from "../catalogue/languages";
import { findSize } from "../catalogue/products";
import { stockKindOf, storeStockOf } from "../catalogue/storeStock";
import { emailFault } from "../customers/emails";
import { checkForm } from "../customers/refuse";
import { BASE, STORE } from "../gateway/paths";
import type { Sandbox } from "../sandbox";

const UNKNOWN_SIZE: Texts = {
	en: "This size doesn't exist",
	it: "Questa taglia non esiste",
	es: "Esta talla no existe",
};

/** The stock of a store, and the requests for an email when a size is available again. */
export default function stock({ gateway }: Sandbox): void {
	gateway.on(`GET ${STORE}/stocks/detailed`, ({ search }, { storeId }) => {
		// The parameter can be repeated, as in "sku=1&sku=2". `getAll` keeps each one in order,
		// and the answer follows that order.
		const skus = new URLSearchParams(search).getAll("sku");
		return {
			stocks: skus.map((sku) => {
				const values = placesOf(storeId, sku);
				// A size without stock stays in the answer, but without `values`: spreading false
				// adds nothing.
				return { sku, ...(values.length > 0 && { values }) };
			}),
		};
	});

	gateway.on(`POST ${BASE}/stocknotifications`, (call) => {
		const { email, sku } = call.body;
		// The `sku` entry is false if the size exists, and otherwise the message to show.
		checkForm(call, {
			email: emailFault(email),
			sku: !findSize(String(sku)) && UNKNOWN_SIZE,
		});
	});
}

function placesOf(storeId: string, sku: string) {
	const stock = storeStockOf(stockKindOf(storeId), sku);
	return (["floor", "stockroom"] as const)
		.map((place) => ({ place, stockLevel: stock[place] }))
		.filter(({ stockLevel }) => stockLevel > 0);
}
