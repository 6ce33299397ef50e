/** What a switch or a field stands for: "true", and any number but 0, is true. */
export function toBoolean(value: unknown): boolean {
	return value === "true" || Boolean(Number(value));
}
