import type { Emitter, Model } from "modelbase";

/**
 * Collects the ids of records that are removed at the shop. A read that began before a removal
 * still brings the record: the list's `parse` leaves these ids out.
 */
export function trackRemovals(list: Emitter): Set<unknown> {
	const ids = new Set<unknown>();
	list.on("destroy", (record: Model) => ids.add(record.id));
	return ids;
}
