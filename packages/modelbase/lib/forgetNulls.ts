/**
 * Services write null for what they don't have, also as an item of a list. In the app it
 * is simply missing: defaults take its place, and a record forgets what it had there.
 * Changes the value itself, and gives it back; null alone stays, as "there is nothing".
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
