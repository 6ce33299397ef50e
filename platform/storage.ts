type SimpleStorage = Pick<Storage, "getItem" | "setItem" | "removeItem">;

/** The free room that the app needs in the storage during one run. */
const ROOM = " ".repeat(10_000);

/** The texts of the storage that stands in for the browser's own. */
let texts: Map<string, string> | undefined;

/**
 * Puts a storage in place when the browser's own is full, or throws because the browser
 * denies it. Its texts are lost when the app is closed, but not when it restarts: a choice that
 * needs a restart must outlive it.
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
 * Loads the page again. Texts of a storage that stands in go with it in the name of the window.
 * They stand there for this moment only, because the next site in the window could read them.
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

/** Ignores a name that another site has given to the window. */
function takeTexts(): Map<string, string> {
	try {
		const handedOver = new Map<string, string>(JSON.parse(window.name));
		window.name = "";
		return handedOver;
	} catch {
		return new Map();
	}
}
