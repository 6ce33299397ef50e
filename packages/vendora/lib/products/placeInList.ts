import type { Model } from "modelbase";

/** The place of a record in its list, counted from 1. Without a list it is 1. */
export function placeInList(record: Model): number {
	return Math.max(1, (record.collection?.indexOf(record) ?? 0) + 1);
}
