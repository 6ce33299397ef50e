import { Emitter } from "modelbase";

/** The decoded parameters of the path in order, and after them the query, not decoded. */
export type RouteParams = (string | null)[];

export interface RouteHandler {
	pattern: string;
	route: RegExp;
	name: string;
	callback: (params: RouteParams) => void;
}

const SPECIAL_CHARACTERS = /[-{}[\]+?.,\\^$|#()\s]/g;
const NAMED_SEGMENT = /:\w+/g;
const REST_OF_PATH = /\*\w+/g;

/**
 * Keeps the app's path in the address of the page, and finds the handler of a path. When
 * several match, the one that was added last is taken. Raises "route" (name) on a match.
 *
 * Writing the address runs no route, and loading a path doesn't change the address.
 */
export class Router extends Emitter {
	/** In the order in which they are tried. */
	handlers: RouteHandler[] = [];
	#pushState = false;

	/**
	 * A pattern has fixed segments, ":name" for one segment, and "*name" at its end for the rest
	 * of the path.
	 */
	add(pattern: string, name: string, callback: RouteHandler["callback"]): void {
		const route = toRegExp(pattern);
		this.handlers.unshift({ pattern, route, name, callback });
	}

	/**
	 * Loads the path of the address, now and whenever the customer changes it. An unknown path at
	 * the start loads the empty one.
	 */
	start(pushState: boolean): void {
		this.#pushState = pushState;
		addEventListener("popstate", () => this.load(this.getPath()));
		if (!this.load(this.getPath())) this.load("");
	}

	/** The path of the page's address, or of the given one. */
	getPath(address = this.#locationPath()): string {
		return address.replace(/^[#/]|\s+$/g, "");
	}

	write(address: string, replace = false): void {
		const path = this.getPath(address);
		if (path === this.getPath()) return;
		const url = (this.#pushState ? "/" : "#") + path;
		if (replace) history.replaceState(null, "", url);
		else history.pushState(null, "", url);
	}

	/** Runs the handler of the path, if there is one. */
	load(address: string): boolean {
		const path = this.getPath(address);
		for (const { route, name, callback } of this.handlers) {
			const match = route.exec(path);
			if (!match) continue;
			this.trigger("route", name);
			callback(toParams(match.slice(1)));
			return true;
		}
		return false;
	}

	#locationPath(): string {
		const { pathname, search, hash } = location;
		return this.#pushState ? pathname + search : hash;
	}
}

function toRegExp(pattern: string): RegExp {
	const path = pattern
		.replace(SPECIAL_CHARACTERS, "\\$&")
		.replace(NAMED_SEGMENT, "([^/?]+)")
		.replace(REST_OF_PATH, "([^?]*?)");
	return new RegExp(`^${path}(?:\\?([\\s\\S]*))?$`);
}

function toParams(groups: (string | undefined)[]): RouteParams {
	const query = groups.pop() || null;
	return [...groups.map((group) => (group ? decode(group) : null)), query];
}

/** A path can come from anywhere: a segment that can't be decoded stays as it is. */
function decode(segment: string): string {
	try {
		return decodeURIComponent(segment);
	} catch {
		return segment;
	}
}
