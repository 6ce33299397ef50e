/**
 * A path in which every value is encoded as one segment:
 *
 *     path`/users/${email}/orders/${code}`
 */
export function path(
	texts: TemplateStringsArray,
	...values: (string | number | null | undefined)[]
): string {
	return String.raw({ raw: texts }, ...values.map(encodeSegment));
}

/** Encodes a value as one segment of a path. "@" stays as it is, because a path may contain it. */
export function encodeSegment(value: unknown): string {
	const text = String(value ?? "");
	// Browsers read a segment of one or two dots, encoded or not, as "." and "..".
	if (text === "." || text === "..") return text.replaceAll(".", "%252E");
	return encodeURIComponent(text).replaceAll("%40", "@");
}

/** Text that isn't correctly encoded stays as it is. */
export function decodePath(text: string): string {
	try {
		return decodeURIComponent(text);
	} catch {
		return text;
	}
}
