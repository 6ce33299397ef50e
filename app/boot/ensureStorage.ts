/**
 * A browser can deny the local storage, and then throws whenever somebody touches it.
 * In its place one serves that forgets at the end of the run.
 */
export function ensureStorage(): void {
	try {
		localStorage.getItem("");
	} catch {
		const value = createStorage();
		Object.defineProperty(window, "localStorage", { value });
	}
}

function createStorage(): Pick<Storage, "getItem" | "setItem" | "removeItem"> {
	const texts = new Map<string, string>();
	return {
		getItem: (key) => texts.get(key) ?? null,
		setItem: (key, text) => void texts.set(key, text),
		removeItem: (key) => void texts.delete(key),
	};
}
