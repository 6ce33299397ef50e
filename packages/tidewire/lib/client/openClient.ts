import context from "ambientbox";
import { afterStart } from "platform/afterStart";
import type { ClientSettings, FirebaseClient } from "./FirebaseClient";

declare module "ambientbox" {
	interface Context {
		/** The cloud back end's client, once it is there. */
		firebase?: FirebaseClient;
	}
}

let open: (settings: ClientSettings) => void;

const opened = new Promise<ClientSettings>((resolve) => {
	open = resolve;
});

let client: Promise<FirebaseClient> | undefined;

/**
 * Lets the client be loaded: for those who have asked for it at once, else when the
 * first screen stands, as it is heavier than all that the screen needs.
 */
export function openClient(settings: ClientSettings): Promise<FirebaseClient> {
	open(settings);
	return new Promise((resolve) => afterStart(() => resolve(getClient())));
}

/** Gives the client of the app, which is on the shared context from then on. */
export function getClient(): Promise<FirebaseClient> {
	client ??= opened.then(load);
	// After a broken line the next need tries again.
	client.catch(() => {
		client = undefined;
	});
	return client;
}

/** For what can't wait: the given client, or the app's own. */
export function requireClient(client = context.firebase): FirebaseClient {
	if (!client) throw new Error("The cloud back end's client isn't there yet");
	return client;
}

async function load(settings: ClientSettings): Promise<FirebaseClient> {
	const { FirebaseClient } = await import("./FirebaseClient");
	context.firebase = new FirebaseClient(settings);
	return context.firebase;
}
