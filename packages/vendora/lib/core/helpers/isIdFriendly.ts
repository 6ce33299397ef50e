import { Number_isNegative } from "./Number_isNegative";

/** Whether a value can be the id of a record: a text, or a whole number from 0. */
export function isIdFriendly(value: unknown): value is string | number {
	if (typeof value === "string") return value !== "";
	return Number.isInteger(value) && !Number_isNegative(value);
}
