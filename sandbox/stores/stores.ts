/*
 * Joins both countries' stores and finds one by its unique id.
 */
import { italy } from "./italy";
import { spain } from "./spain";

export const stores = [...italy, ...spain];

const byId = new Map(stores.map((store) => [store.id, store]));

export function findStore(id: string) {
	return byId.get(id);
}
