/**
 * A path in which every value is one segment, whatever it holds:
 *
 *     path`/users/${email}/orders/${code}`
 */
export function path(
	texts: TemplateStringsArray,
	...values: (string | number | null | undefined)[]
): string {
	return String.raw({ raw: texts }, ...values.map(encodeSegment));
}

/** "@" is allowed in a path and stays readable. */
export function encodeSegment(value: unknown): string {
	const text = String(value ?? "");
	// Browsers take one or two dots, encoded or not, for a way up.
	if (text === "." || text === "..") return text.replaceAll(".", "%252E");
	return encodeURIComponent(text).replaceAll("%40", "@");
}
