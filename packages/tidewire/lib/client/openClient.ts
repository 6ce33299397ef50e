import context from "ambientbox";
import { afterStart } from "platform/afterStart";
import { loadOnce } from "platform/loadOnce";
import type { ClientSettings, FirebaseClient } from "./FirebaseClient";

declare module "ambientbox" {
	interface Context {
		/** The client of the live database, as soon as it has loaded. */
		firebase?: FirebaseClient;
	}
}

let open: (settings: ClientSettings) => void;

const opened = new Promise<ClientSettings>((resolve) => {
	open = resolve;
});

/**
 * Allows the client to load: at once when something waits for it already, else after the first
 * screen, because it is large.
 */
export function openClient(settings: ClientSettings): Promise<FirebaseClient> {
	open(settings);
	return new Promise((resolve) => afterStart(() => resolve(getClient())));
}

/** Gives the client of the app. From then on the client is in the context, too. */
export const getClient = loadOnce(async () => {
	const settings = await opened;
	const { FirebaseClient } = await import("./FirebaseClient");
	context.firebase = new FirebaseClient(settings);
	return context.firebase;
});

/** Gives the client for callers that can't wait: the given one, or that of the app. */
export function requireClient(client = context.firebase): FirebaseClient {
	if (!client)
		throw new Error("The client of the live database hasn't loaded yet");
	return client;
}
