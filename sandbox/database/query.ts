import { branchOf, childrenOf, type Value } from "./tree";

/** Chooses some children of a value. Clients send these short names. */
export interface Query {
	/** Order: by ".key", or by priority if this is missing. No child here has a priority. */
	i?: string;
	/** Start and end: the value, the key, and whether the child with this key is included. */
	sp?: string | number | null;
	sn?: string;
	sin?: boolean;
	ep?: string | number | null;
	en?: string;
	ein?: boolean;
	/** How many, counted from the left or the right. */
	l?: number;
	vf?: "l" | "r";
}

export function select(value: Value, query: Query): Value {
	if (query.i !== undefined && query.i !== ".key")
		throw new Error(`Children can't be ordered by ${query.i}, only by key`);

	const wanted = childrenOf(value)
		.filter(([key]) => isPastStart(key, query) && isBeforeEnd(key, query))
		.sort(([a], [b]) => compareKeys(a, b));
	if (query.l === undefined) return branchOf(wanted);
	return branchOf(
		query.vf === "r" ? wanted.slice(-query.l) : wanted.slice(0, query.l),
	);
}

function isPastStart(key: string, { i, sp, sn, sin = true }: Query): boolean {
	if (!i && sp != null) return false;
	const start = i ? sp : sn;
	if (typeof start !== "string") return true;
	return compareKeys(key, start) >= (sin ? 0 : 1);
}

function isBeforeEnd(key: string, { i, ep, en, ein = true }: Query): boolean {
	if (!i && ep != null) return true;
	const end = i ? ep : en;
	if (typeof end !== "string") return true;
	return compareKeys(key, end) <= (ein ? 0 : -1);
}

/** Whole numbers of 32 bits come first, sorted by value, then all other keys by their characters. */
function compareKeys(a: string, b: string): number {
	const [m, n] = [wholeNumber(a), wholeNumber(b)];
	if (m !== undefined && n !== undefined)
		return Math.sign(m - n || a.length - b.length);
	if (m !== undefined) return -1;
	if (n !== undefined) return 1;
	return a === b ? 0 : a < b ? -1 : 1;
}

function wholeNumber(key: string): number | undefined {
	const number = Number(key);
	const is32Bits = /^-?\d+$/.test(key) && (number | 0) === number;
	return is32Bits ? number : undefined;
}
