/** What a JSON text holds, or undefined when the text isn't JSON. Any other value is given back. */
export function readJson(value: unknown): unknown {
	if (typeof value !== "string") return value;
	try {
		return JSON.parse(value);
	} catch {
		return undefined;
	}
}
