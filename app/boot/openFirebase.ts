import type { Middleware } from "routeworks";
import { openClient } from "tidewire";

/**
 * Loads the client of the live database. The start doesn't wait for it, because it is large:
 * the records that need it wait by themselves.
 */
export const openFirebase: Middleware = (_context, next) => {
	next();
	// After a failure, the next record that needs the client loads it again.
	openClient(getClientSettings()).catch(() => {});
};

/** The hosts follow the service's own naming, unless the deployment has others. */
export function getClientSettings() {
	const project = env.FIREBASE_PROJECT_ID;
	return {
		apiKey: env.FIREBASE_API_KEY,
		authDomain: `${project}.firebaseapp.com`,
		databaseURL: getDatabaseAddress(),
		storageBucket: `${project}.appspot.com`,
		authURL: env.FIREBASE_AUTH_URL,
	};
}

/**
 * A host that isn't the service's own understands WebSockets alone. Its address must begin
 * with "ws": otherwise the client tries another way after a failed connection, for ever.
 */
function getDatabaseAddress(): string {
	const { FIREBASE_DATABASE: name, FIREBASE_DATABASE_URL: address } = env;
	if (!address) return `https://${name}.firebaseio.com`;
	const { protocol, origin, host } = new URL(address);
	if (protocol === "https:" && origin !== location.origin) return address;
	return `${protocol === "https:" ? "wss" : "ws"}://${host}?ns=${name}`;
}
