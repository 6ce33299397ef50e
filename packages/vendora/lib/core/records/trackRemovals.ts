import type { Emitter, Model } from "modelbase";

/**
 * Collects the ids of records that are removed at the shop, as texts. A read that began before a
 * removal still brings the record: the list's `parse` leaves these ids out.
 */
export function trackRemovals(list: Emitter): Set<string> {
	const ids = new Set<string>();
	list.on("destroy", (record: Model) => ids.add(String(record.id)));
	return ids;
}
