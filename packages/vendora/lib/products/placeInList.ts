import type { Model } from "modelbase";

/** Which place a record has in its list, from 1. One without a list has the first. */
export function placeInList(record: Model): number {
	return Math.max(1, (record.collection?.indexOf(record) ?? 0) + 1);
}
