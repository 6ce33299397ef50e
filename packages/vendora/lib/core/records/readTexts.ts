import { mapObject } from "underscore";

/** These are never flags. */
const CODES = ["id", "code"];

/**
 * For a record without numbers: some services write a text as a number when it has digits alone.
 * A flag can be 0, which must stay false.
 */
export function readTexts<T extends object>(record: T): T {
	return mapObject(record, (value, name) =>
		typeof value === "number" && (value !== 0 || CODES.includes(String(name)))
			? String(value)
			: value,
	) as T;
}
