type SimpleStorage = Pick<Storage, "getItem" | "setItem" | "removeItem">;

/** The free room that the app needs in the storage during one run. */
const ROOM = " ".repeat(10_000);

/**
 * The texts of the storage that replaces the browser's own. Undefined while the browser's is used.
 */
let texts: Map<string, string> | undefined;

/**
 * Replaces the browser's storage when that is full, or when the browser denies access to it. The
 * texts of the replacement are lost when the app is closed. `reloadPage` keeps them, because some
 * choices of the customer need a restart.
 */
export function ensureStorage(): void {
	const original = findStorage();
	const handedOver = takeTexts();
	if (original && hasRoom(original)) return;
	texts = handedOver;
	const value = createStorage(texts, original);
	Object.defineProperty(window, "localStorage", { value });
}

/**
 * Loads the page again. The texts of the replaced storage are handed over in the name of the
 * window. They are removed from the name at the next start, because another site in the window
 * could read them.
 */
export function reloadPage(): void {
	if (texts) window.name = JSON.stringify([...texts]);
	location.reload();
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

/** A full storage can still be read, and its texts removed. */
function createStorage(
	own: Map<string, string>,
	original?: Storage,
): SimpleStorage {
	return {
		getItem: (key) => own.get(key) ?? original?.getItem(key) ?? null,
		setItem: (key, text) => void own.set(key, text),
		removeItem: (key) => {
			own.delete(key);
			original?.removeItem(key);
		},
	};
}

/** Takes the texts from the name of the window. Ignores a name that another site has given to it. */
function takeTexts(): Map<string, string> {
	try {
		const handedOver = new Map<string, string>(JSON.parse(window.name));
		window.name = "";
		return handedOver;
	} catch {
		return new Map();
	}
}
