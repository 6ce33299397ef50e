/**
 * The values of a query by key, not decoded. Every parameter with "=" in it counts as a query,
 * also one of the path. The last value of a key wins.
 */
export function parseQuery(
	params: readonly (string | null)[],
): Record<string, string> {
	const values: Record<string, string> = Object.create(null);
	for (const param of params) {
		if (!param?.includes("=")) continue;
		for (const piece of param.split("&")) {
			const [key = "", ...value] = piece.split("=");
			values[key] = value.join("=");
		}
	}
	return values;
}
