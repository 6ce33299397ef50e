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
 * Loads the texts that `getSecret` gives. Some plugins also report a failure for a text that
 * doesn't exist. So `isComplete` can be false although nothing is missing.
 */
export function loadSecrets(
	keys: readonly string[],
	done: (isComplete: boolean) => void,
): void {
	const store = plugin("secureStore");
	let missing = keys.length;
	let isComplete = true;
	if (!store || missing === 0) {
		done(isComplete);
		return;
	}
	const proceed = () => {
		missing--;
		if (missing === 0) done(isComplete);
	};
	const fail = () => {
		isComplete = false;
		proceed();
	};
	for (const key of keys) {
		const keep = (text?: string | null) => {
			if (text) records.set(key, text);
			proceed();
		};
		store.get(key, keep, fail);
	}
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
