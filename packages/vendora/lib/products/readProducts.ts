import type { Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";

/** Reads a list of products from an answer. A product without a code can't be opened, and is left out. */
export function readProducts(value: unknown): Attributes[] {
	return readRecords<Attributes>(value).filter(({ code }) => code);
}
