/** What a customer wants to see, as the app packs it into one text. */
export interface Query {
	text: string;
	sort: string;
	/** The chosen values of each facet. One of them is enough. */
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
