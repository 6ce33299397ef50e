import { replaceAttributes } from "../core/records/replaceAttributes";
import type OrderEntry from "./OrderEntry";
import type OrderReturnEntries from "./OrderReturnEntries";
import type { OrderReturnEntryAttributes } from "./OrderReturnEntry";

/** Adds a piece with the customer's answers to the pieces that go back, or changes its answers. */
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
