import { mapObject } from "underscore";

const FLAGS = new Map<unknown, boolean>([
	["true", true],
	["false", false],
]);

/** Some services write the flags of a record as texts, and "false" would count as true. */
export function readFlags<T extends object>(record: T): T {
	const hasTexts = Object.values(record).some((value) => FLAGS.has(value));
	if (!hasTexts) return record;
	return mapObject(record, (value) => FLAGS.get(value) ?? value) as T;
}
