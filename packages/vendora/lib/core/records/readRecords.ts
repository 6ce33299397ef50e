import { readList } from "./readList";

/** The records in a list from outside; whatever else stands in it is left out. */
export function readRecords<Item extends object>(value: unknown): Item[] {
	return readList<Item>(value).filter((item) => typeof item === "object");
}
