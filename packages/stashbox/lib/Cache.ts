import type { Context } from "ambientbox";
import { type Lifetime, toMilliseconds } from "./lifetime";

declare module "ambientbox" {
	interface Context {
		/** Values that last until the app is closed. */
		cache: Cache;
	}
}

interface Entry {
	value: unknown;
	expiresAt: number;
}

/** Keeps values of any kind until the app is closed. Nothing is stored. */
export class Cache {
	#entries = new Map<string, Entry>();

	get<T>(key: string): T | undefined {
		const entry = this.#entries.get(key);
		if (!entry || entry.expiresAt <= Date.now()) return undefined;
		return entry.value as T;
	}

	set(key: string, value: unknown, lifetime?: Lifetime): void {
		const expiresAt = lifetime
			? Date.now() + toMilliseconds(lifetime)
			: Number.POSITIVE_INFINITY;
		this.#entries.set(key, { value, expiresAt });
	}

	remove(key: string): void {
		this.#entries.delete(key);
	}
}

/** A step of the start that creates the cache. */
export function middleware() {
	return (context: Context, next: () => void) => {
		context.cache = new Cache();
		next();
	};
}

export { type Lifetime, toMilliseconds };
