import { type Query, select } from "./query";
import {
	type Change,
	difference,
	type Keys,
	keysOf,
	read,
	toTree,
	type Value,
	write,
} from "./tree";

export interface Listener {
	keys: Keys;
	query?: Query;
	hear(change: Change): void;
}

/** One tree of values, which tells its listeners of every change. */
export class Database {
	#tree: Value = null;
	#listeners = new Set<Listener>();

	read(path: string, query?: Query): Value {
		return look(this.#tree, keysOf(path), query);
	}

	write(path: string, value: unknown): void {
		this.#change([[path, value]]);
	}

	/** Writes several values, each at its own path below, as one change. */
	merge(path: string, values: object): void {
		this.#change(
			Object.entries(values).map(([below, value]) => [
				`${path}/${below}`,
				value,
			]),
		);
	}

	/** Stores a tree without copying it. It must come from `toTree`, and nobody may change it later. */
	adopt(path: string, tree: Value): void {
		this.#replace((whole) => write(whole, keysOf(path), tree));
	}

	listen(listener: Listener): void {
		this.#listeners.add(listener);
	}

	unlisten(listener: Listener): void {
		this.#listeners.delete(listener);
	}

	#change(values: [string, unknown][]): void {
		const now = Date.now();
		this.#replace((whole) =>
			values.reduce(
				(tree, [path, value]) => write(tree, keysOf(path), toTree(value, now)),
				whole,
			),
		);
	}

	#replace(make: (tree: Value) => Value): void {
		const before = this.#tree;
		this.#tree = make(before);
		for (const { keys, query, hear } of this.#listeners) {
			const [old, current] = [before, this.#tree].map((tree) =>
				look(tree, keys, query),
			);
			const change = difference(old ?? null, current ?? null, keys);
			if (change) hear(change);
		}
	}
}

/** An empty query gives the whole value. `select` can't do this: it only knows values with children. */
function look(tree: Value, keys: Keys, query: Query = {}): Value {
	const value = read(tree, keys);
	return Object.keys(query).length > 0 ? select(value, query) : value;
}
