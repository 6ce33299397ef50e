type SimpleStorage = Pick<Storage, "getItem" | "setItem" | "removeItem">;

/** As much as the app may want to keep in one run. */
const ROOM = " ".repeat(10_000);

/**
 * A browser can deny the local storage, and then throws whenever somebody touches it. Or
 * the storage is full. In its place one serves that forgets when the app is closed, but
 * not when it starts anew: a choice that needs a restart must outlive it.
 */
export function ensureStorage(): void {
	const original = findStorage();
	if (original && hasRoom(original)) return;
	const value = createStorage(original);
	Object.defineProperty(window, "localStorage", { value });
}

function findStorage(): Storage | undefined {
	try {
		return localStorage;
	} catch {
		return undefined;
	}
}

function hasRoom(storage: Storage): boolean {
	try {
		storage.setItem("room", ROOM);
		storage.removeItem("room");
		return true;
	} catch {
		return false;
	}
}

/**
 * The name of the window keeps the texts while the page loads anew. What a full storage
 * holds can still be read and removed.
 */
function createStorage(original?: Storage): SimpleStorage {
	const texts = readName();
	const keep = () => {
		window.name = JSON.stringify([...texts]);
	};
	return {
		getItem: (key) => texts.get(key) ?? original?.getItem(key) ?? null,
		setItem: (key, text) => {
			texts.set(key, text);
			keep();
		},
		removeItem: (key) => {
			texts.delete(key);
			original?.removeItem(key);
			keep();
		},
	};
}

/** Somebody else may have given the window a name. */
function readName(): Map<string, string> {
	try {
		return new Map(JSON.parse(window.name));
	} catch {
		return new Map();
	}
}
