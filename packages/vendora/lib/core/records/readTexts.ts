import { mapObject } from "underscore";

/** For a record without numbers: some services write a text as a number when it has digits alone. */
export function readTexts<T extends object>(record: T): T {
	return mapObject(record, (value) =>
		typeof value === "number" ? String(value) : value,
	) as T;
}
