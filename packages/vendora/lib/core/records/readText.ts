/** A text from outside, which can be a number; empty when there is none, or something else. */
export function readText(value: unknown): string {
	return typeof value === "string" || typeof value === "number"
		? String(value)
		: "";
}
