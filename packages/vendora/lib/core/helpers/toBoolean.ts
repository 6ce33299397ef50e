/** Reads a truth value that may be stored as a text or a number: "true" and any number but 0 are true. */
export function toBoolean(value: unknown): boolean {
	return value === "true" || Boolean(Number(value));
}
