import { plugin } from "./bridge";

/** Keeps texts where only this app can read them. */
interface SecureStorePlugin {
	get(
		key: string,
		found: (text?: string | null) => void,
		failed: (error: unknown) => void,
	): void;
	set(key: string, text: string): void;
	remove(key: string): void;
}

declare module "./bridge" {
	interface Plugins {
		secureStore: SecureStorePlugin;
	}
}

/** The texts that were loaded from the plugin or written to it. */
const records = new Map<string, string>();

/**
 * An old phone can need seconds for the first text, and one for each other. When no text comes for
 * so long, none will. It must be shorter than the ten seconds after which the boot page offers another
 * try. If the rest of the start takes longer, the app still opens by itself.
 */
const TIMEOUT_MS = 8000;

/**
 * Loads the texts that `getSecret` gives. If the plugin stops answering, none of them counts: half
 * a sign-in would be worse than none. Some plugins also report a failure for a text that doesn't
 * exist. So `isComplete` can be false although nothing is missing.
 */
export function loadSecrets(
	keys: readonly string[],
	done: (isComplete: boolean) => void,
): void {
	const store = plugin("secureStore");
	const missing = new Set(keys);
	if (!store || missing.size === 0) {
		done(true);
		return;
	}
	const found = new Map<string, string>();
	let isComplete = true;
	let timer: ReturnType<typeof setTimeout> | undefined;
	const finish = (isComplete: boolean) => {
		clearTimeout(timer);
		missing.clear();
		done(isComplete);
	};
	const wait = () => {
		clearTimeout(timer);
		timer = setTimeout(finish, TIMEOUT_MS, false);
	};
	const take = (key: string, isRead: boolean, text?: string | null) => {
		if (!missing.delete(key)) return;
		if (text) found.set(key, text);
		isComplete &&= isRead;
		if (missing.size > 0) {
			wait();
			return;
		}
		for (const [key, text] of found) records.set(key, text);
		finish(isComplete);
	};
	wait();
	for (const key of keys)
		store.get(
			key,
			(text) => take(key, true, text),
			() => take(key, false),
		);
}

/** In a browser the local storage takes the place of the plugin. */
export function getSecret(key: string): string | undefined {
	if (plugin("secureStore")) return records.get(key);
	return withLocalStorage((storage) => storage.getItem(key)) ?? undefined;
}

export function setSecret(key: string, text: string): void {
	const store = plugin("secureStore");
	if (!store) {
		withLocalStorage((storage) => storage.setItem(key, text));
		return;
	}
	records.set(key, text);
	store.set(key, text);
}

export function removeSecret(key: string): void {
	const store = plugin("secureStore");
	if (!store) {
		withLocalStorage((storage) => storage.removeItem(key));
		return;
	}
	records.delete(key);
	store.remove(key);
}

/** With a storage that is full or switched off the app goes on: it only forgets the text. */
function withLocalStorage<T>(use: (storage: Storage) => T): T | undefined {
	try {
		return use(localStorage);
	} catch {
		return undefined;
	}
}
