/**
 * The values of a query by key, undecoded. Every argument that contains "=" is
 * read as one, a path parameter too; a later key wins.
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
