/** The search text, the order and the filters, which the app sends in one text. */
export interface Query {
	text: string;
	sort: string;
	/** The chosen values of each facet. A product must have one of them. */
	chosen: Map<string, string[]>;
}

/** Reads "abito rosso:topRated:colorFilter:red:colorFilter:blue". */
export function parseQuery(query = ""): Query {
	const [text = "", sort = "", ...pairs] = query.split(":");
	const chosen = new Map<string, string[]>();
	for (let at = 0; at + 1 < pairs.length; at += 2) {
		const [facet = "", value = ""] = pairs.slice(at, at + 2);
		chosen.set(facet, [...(chosen.get(facet) ?? []), value]);
	}
	return { text, sort, chosen };
}
