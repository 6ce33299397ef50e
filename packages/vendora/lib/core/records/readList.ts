/**
 * A list from outside. The live database gives one with gaps as a record of its items by
 * their places; whatever is no list has no items.
 */
export function readList<Item>(value: unknown): Item[] {
	const record: object =
		typeof value === "object" && value !== null ? value : {};
	const isList =
		Array.isArray(value) ||
		Object.keys(record).every((key) => /^\d+$/.test(key));
	const items = isList ? Object.values(record) : [];
	return items.filter((item) => item !== null && item !== undefined);
}

/** The records of such a list. What else stands there is nothing. */
export function readRecords<Item extends object>(value: unknown): Item[] {
	return readList<Item>(value).filter((item) => typeof item === "object");
}
