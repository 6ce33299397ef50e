/**
 * Reads a list from outside. The live database sends a list with gaps as an object whose keys
 * are the places of the items. Any other value gives an empty list.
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
