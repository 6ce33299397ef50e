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

/** What the plugin holds, as far as it was loaded or written. */
const records = new Map<string, string>();

/** The plugin answers later, so what is read at once must be loaded before. */
export function loadSecrets(keys: readonly string[], done: () => void): void {
	const store = plugin("secureStore");
	let missing = keys.length;
	if (!store || missing === 0) {
		done();
		return;
	}
	const proceed = () => {
		missing--;
		if (missing === 0) done();
	};
	for (const key of keys) {
		const keep = (text?: string | null) => {
			if (text) records.set(key, text);
			proceed();
		};
		store.get(key, keep, proceed);
	}
}

/** A browser has no such store: there, the local storage takes its place. */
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

/** A storage that is full or switched off costs persistence only. */
function withLocalStorage<T>(use: (storage: Storage) => T): T | undefined {
	try {
		return use(localStorage);
	} catch {
		return undefined;
	}
}
