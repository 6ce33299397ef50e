/** Reads a text or a number from outside; any other value gives an empty text. */
export function readText(value: unknown): string {
	return typeof value === "string" || typeof value === "number"
		? String(value)
		: "";
}
