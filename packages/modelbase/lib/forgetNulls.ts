/**
 * Services write null where they have no value, also as an item of a list. This takes every
 * null out of an answer, so that defaults take its place and a record forgets its old value.
 * It changes the given value and returns it. An answer that is null as a whole stays null.
 */
export function forgetNulls<Value>(value: Value): Value {
	if (typeof value !== "object" || value === null) return value;
	if (Array.isArray(value)) {
		const items = value.filter((item) => item !== null && item !== undefined);
		value.splice(0, value.length, ...items);
		for (const item of items) forgetNulls(item);
		return value;
	}
	const record = value as Record<string, unknown>;
	for (const name of Object.keys(record)) {
		if (record[name] === null) record[name] = undefined;
		else forgetNulls(record[name]);
	}
	return value;
}
