import context from "ambientbox";
import type { ClientSettings, FirebaseClient } from "./FirebaseClient";

declare module "ambientbox" {
	interface Context {
		/** The cloud back end's client, once it is there. */
		firebase?: FirebaseClient;
	}
}

let settle: (client: Promise<FirebaseClient>) => void;

const opened = new Promise<FirebaseClient>((resolve) => {
	settle = resolve;
});

/**
 * Loads the client, which is heavier than all that the first screen needs, and puts
 * it on the shared context. Whoever asked for it before gets it then.
 */
export async function openClient(
	settings: ClientSettings,
): Promise<FirebaseClient> {
	const client = import("./FirebaseClient").then(
		({ FirebaseClient }) => new FirebaseClient(settings),
	);
	settle(client);
	context.firebase = await client;
	return client;
}

/** Gives the client of the app, as soon as it has been opened. */
export function getClient(): Promise<FirebaseClient> {
	return context.firebase ? Promise.resolve(context.firebase) : opened;
}

/** For what can't wait: the given client, or the app's own. */
export function requireClient(client = context.firebase): FirebaseClient {
	if (!client) throw new Error("The cloud back end's client isn't there yet");
	return client;
}
