import { replaceAttributes } from "../core/records/replaceAttributes";
import type OrderEntry from "./OrderEntry";
import type OrderReturnEntries from "./OrderReturnEntries";
import type { OrderReturnEntryAttributes } from "./OrderReturnEntry";

/** Notes what the customer answered about a piece among what goes back of the order. */
export function noteAnswer(
	entries: OrderReturnEntries,
	row: OrderEntry,
	answer: OrderReturnEntryAttributes,
): void {
	const values = { ...answer, id: row.cid };
	const known = entries.get(row.cid);
	const entry = known ?? entries.add(values);
	if (known) replaceAttributes(known, values);
	entry.orderEntry = row;
}
