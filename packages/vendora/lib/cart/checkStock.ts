import type Cart from "./Cart";
import { request } from "./flow/request";

interface StockFailure {
	responseJSON?: { productsOutOfStock?: { code: string }[] };
}

/** Throws when something can't be bought any more, and marks its lines. */
export async function checkStock({
	authorization,
	entries,
}: Cart): Promise<void> {
	for (const line of entries.models) line.unset("_serverErrorOutOfStock");
	try {
		await request((handlers) => authorization.fetch({ ...handlers }));
	} catch (failure) {
		const { responseJSON } = failure as StockFailure;
		for (const { code } of responseJSON?.productsOutOfStock ?? [])
			entries.getEntryByProductSku(code)?.set("_serverErrorOutOfStock", true);
		throw failure;
	}
}
