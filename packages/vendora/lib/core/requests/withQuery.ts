/** Adds values to the query of an address, as a form would send them. */
export function withQuery(
	address: string,
	values: Record<string, unknown>,
): string {
	const query = new URLSearchParams(
		Object.entries(values).map(([key, value]) => [key, String(value ?? "")]),
	);
	return `${address}${address.includes("?") ? "&" : "?"}${query}`;
}
