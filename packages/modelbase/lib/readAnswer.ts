const FLAGS = new Map<unknown, boolean>([
	["true", true],
	["false", false],
]);

/**
 * Every answer of a service passes this function. It changes the answer and returns it.
 * - Services write null where they have no value, also as an item of a list. Every null is taken
 *   out, so that defaults take its place and a record forgets its old value. An answer that is null
 *   as a whole stays null.
 * - Some services write flags as texts, and "false" would count as true. They become flags.
 */
export function readAnswer<Value>(value: Value): Value {
	if (typeof value !== "object" || value === null) return value;
	if (Array.isArray(value)) {
		const items = value.filter((item) => item !== null && item !== undefined);
		value.splice(0, value.length, ...items);
		for (const item of items) readAnswer(item);
		return value;
	}
	const record = value as Record<string, unknown>;
	for (const name of Object.keys(record)) {
		const field = record[name];
		if (field === null) record[name] = undefined;
		else if (typeof field === "object") readAnswer(field);
		else if (FLAGS.has(field)) record[name] = FLAGS.get(field);
	}
	return value;
}
