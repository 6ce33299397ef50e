import { isBareSuccess } from "../core/requests/hybrisSync";
import { request } from "../core/requests/promises";
import type Cart from "./Cart";

interface Missing {
	productsOutOfStock?: { code: string }[];
}

type StockFailure = Missing & { responseJSON?: Missing };

/** Throws when a line can't be bought any more, and marks the lines that are sold out. */
export async function checkStock({
	authorization,
	entries,
}: Cart): Promise<void> {
	for (const line of entries.models) line.unset("_serverErrorOutOfStock");
	try {
		await request((handlers) => authorization.fetch({ ...handlers }));
	} catch (failure) {
		// Only a refusal says something. Otherwise the answer needn't have a body.
		if (isBareSuccess(Object(failure))) return;
		const { responseJSON, productsOutOfStock } = failure as StockFailure;
		for (const { code } of responseJSON?.productsOutOfStock ??
			productsOutOfStock ??
			[])
			entries.getEntryByProductSku(code)?.set("_serverErrorOutOfStock", true);
		throw failure;
	}
}
