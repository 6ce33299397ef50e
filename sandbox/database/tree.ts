type Leaf = string | number | boolean;
export type Branch = { readonly [key: string]: Node };
export type Node = Leaf | Branch;

/** A value as listeners get it. Null means that there is nothing. */
export type Value = Node | null;

export type Keys = readonly string[];

/** The smallest part of a tree that contains all changes. */
export interface Change {
	keys: Keys;
	value: Value;
	/** Whether the value has only the changed children. A removed child is null. */
	merge: boolean;
}

export function keysOf(path: string): Keys {
	return path.split("/").filter((key) => key !== "");
}

export function read(tree: Value, keys: Keys): Value {
	return keys.reduce(childOf, tree);
}

/** Returns a new tree. Unchanged parts are the same objects as in the old one. */
export function write(tree: Value, keys: Keys, value: Value): Value {
	const [key, ...rest] = keys;
	if (key === undefined) return value;
	return branchOf([
		...childrenOf(tree).filter(([name]) => name !== key),
		[key, write(childOf(tree, key), rest, value)],
	]);
}

/** Converts a value that a client sends: it can have lists, nulls, and a mark for the server's time. */
export function toTree(json: unknown, now: number): Value {
	if (json === null || json === undefined) return null;
	if (typeof json !== "object") return json as Leaf;
	if (".sv" in json) {
		if (json[".sv"] === "timestamp") return now;
		throw new Error("The only server value is the timestamp");
	}
	return branchOf(
		Object.entries(json).map(([key, child]) => [key, toTree(child, now)]),
	);
}

export function difference(
	before: Value,
	after: Value,
	keys: Keys = [],
): Change | undefined {
	if (before === after) return undefined;
	if (!isBranch(before) || !isBranch(after))
		return { keys, value: after, merge: false };

	const names = new Set([...Object.keys(before), ...Object.keys(after)]);
	const changes = [...names].flatMap((name) => {
		const children = [childOf(before, name), childOf(after, name)] as const;
		return difference(...children, [...keys, name]) ?? [];
	});
	if (changes.length < 2) return changes[0];

	const changed = changes.map((change) => change.keys[keys.length] as string);
	const value = Object.fromEntries(
		changed.map((name) => [name, childOf(after, name)]),
	);
	return { keys, value: value as Branch, merge: true };
}

export function childrenOf(value: Value): [string, Node][] {
	return isBranch(value) ? Object.entries(value) : [];
}

/** Makes a branch, or null if there are no children: empty branches don't exist. */
export function branchOf(children: [string, Value][]): Value {
	const present = children.filter(([, child]) => child !== null);
	return present.length > 0 ? (Object.fromEntries(present) as Branch) : null;
}

function childOf(value: Value, key: string): Value {
	return isBranch(value) && Object.hasOwn(value, key)
		? (value[key] ?? null)
		: null;
}

function isBranch(value: Value): value is Branch {
	return typeof value === "object" && value !== null;
}
