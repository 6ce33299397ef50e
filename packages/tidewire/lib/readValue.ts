import { readAnswer } from "modelbase";
import type { FirebaseClient } from "./client/FirebaseClient";
import { Listening } from "./utils/Listening";

/** Reads a single value once. It is null when there is nothing at the path. */
export function readValue(
	path: string,
	done: (error: unknown, value?: unknown) => void,
	firebase?: FirebaseClient,
): void {
	Listening.start(
		{ firebase, releaseFirebase() {} },
		{ bind: false, findPlace: (client) => client.reference(path) },
		(error, value) => done(error, readAnswer(value?.val())),
	);
}
