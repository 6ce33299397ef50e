import type { Middleware } from "routeworks";
import { openClient } from "tidewire";

/**
 * The boot step that opens the cloud back end's client. It goes on at once: the client
 * is heavy, and whoever needs it waits for it without holding up the first screen.
 */
export const openFirebase: Middleware = (_context, next) => {
	next();
	openClient(getClientSettings());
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
 * A host that isn't the service's own talks over WebSockets alone. The client must be
 * told so, or it tries something else for ever once it has failed to connect.
 */
function getDatabaseAddress(): string {
	const { FIREBASE_DATABASE: name, FIREBASE_DATABASE_URL: address } = env;
	if (!address) return `https://${name}.firebaseio.com`;
	const { protocol, origin, host } = new URL(address);
	if (protocol === "https:" && origin !== location.origin) return address;
	return `${protocol === "https:" ? "wss" : "ws"}://${host}?ns=${name}`;
}
