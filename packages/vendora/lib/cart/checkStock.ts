import { readRecords } from "../core/records/readRecords";
import type { Failure } from "../core/requests/failures";
import { isBareSuccess } from "../core/requests/hybrisSync";
import { request } from "../core/requests/promises";
import type Cart from "./Cart";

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
		const { responseJSON: refusal }: Failure = Object(failure);
		// The list can also be the whole answer.
		const missing = Object(refusal).productsOutOfStock ?? refusal;
		for (const { code } of readRecords<{ code: string }>(missing))
			entries.getEntryByProductSku(code)?.set("_serverErrorOutOfStock", true);
		throw failure;
	}
}
