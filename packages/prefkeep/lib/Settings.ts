import type { Context } from "ambientbox";
import { type Lifetime, toMilliseconds } from "stashbox";
import { decode, encode, type Storable } from "./form";

declare module "ambientbox" {
	interface Context {
		/** Values that are still there at the next start. */
		settings: Settings;
	}
}

/**
 * Keeps typed values in the local storage, each under its own key. When the storage is full or
 * switched off, a value lasts for this run of the app.
 */
export class Settings {
	#unsaved = new Map<string, string>();

	get<T extends Storable>(key: string): T | undefined {
		const record = decode(this.#read(key));
		if (!record || record.expiresAt <= Date.now()) return undefined;
		return record.value as T;
	}

	set(key: string, value: Storable, lifetime?: Lifetime): void {
		const expiresAt = lifetime && Date.now() + toMilliseconds(lifetime);
		const text = encode(value, expiresAt);
		this.#unsaved.delete(key);
		try {
			localStorage.setItem(key, text);
		} catch {
			this.#unsaved.set(key, text);
		}
	}

	remove(key: string): void {
		this.#unsaved.delete(key);
		try {
			localStorage.removeItem(key);
		} catch {
			// A storage that can't be used has no value either.
		}
	}

	#read(key: string): string | null {
		const unsaved = this.#unsaved.get(key);
		if (unsaved !== undefined) return unsaved;
		try {
			return localStorage.getItem(key);
		} catch {
			return null;
		}
	}
}

/** A step of the start that creates the settings store. */
export function middleware() {
	return (context: Context, next: () => void) => {
		context.settings = new Settings();
		next();
	};
}
