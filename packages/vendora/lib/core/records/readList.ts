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
