import { readList } from "./readList";

/** Reads a list of records from outside, and leaves out items that are none. */
export function readRecords<Item extends object>(value: unknown): Item[] {
	return readList<Item>(value).filter((item) => typeof item === "object");
}
