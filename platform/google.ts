/*
 * Builds a sign-in with Google for one client ID. Signing in and renewing send the plugin the same
 * options and hand on its ID token; an answer without one is a failure. In `signIn`, a null error
 * without a second value means that the customer cancelled.
 */
import { plugin } from "./bridge";
import type { SocialNetwork } from "./socialNetwork";

interface Answer {
	userId?: string;
	idToken?: string;
}

interface Options {
	scopes: string;
	/** The client that the token is for. */
	webClientId: string;
	offline: boolean;
}

type Ask = (
	options: Options,
	done: (answer: Answer) => void,
	failed: (error: unknown) => void,
) => void;

interface GooglePlugin {
	login?: Ask;
	trySilentLogin?: Ask;
	logout?(done: () => void, failed: () => void): void;
}

declare module "./bridge" {
	interface Plugins {
		google: GooglePlugin;
	}
}

const CANCELLED = ["The user canceled the sign-in flow.", 12501];

const failure = () => new Error("Google plus auth failed");

export function google(webClientId: string): SocialNetwork {
	const options: Options = { scopes: "", webClientId, offline: false };
	return {
		failure,

		signIn(done) {
			const network = plugin("google");
			if (!network?.login) {
				done(failure());
				return;
			}
			network.login(
				options,
				({ userId, idToken }) => {
					if (userId && idToken) done(null, { userId, token: idToken });
					else done(failure());
				},
				(error) => done(isCancelled(error) ? null : toFailure(error)),
			);
		},

		// Needs no user ID, unlike `signIn`, and passes an error number on as it is instead of
		// replacing it.
		renew(done) {
			const network = plugin("google");
			if (!network?.trySilentLogin) {
				done(failure());
				return;
			}
			network.trySilentLogin(
				options,
				({ idToken }) => {
					if (idToken) done(null, idToken);
					else done(failure());
				},
				(error) => done(error || failure()),
			);
		},

		signOut() {
			plugin("google")?.logout?.(
				() => {},
				() => {},
			);
		},
	};
}

/**
 * The comparison is strict: the number 12501 is a cancellation, the text "12501" isn't.
 */
function isCancelled(error: unknown): boolean {
	return CANCELLED.some((cancel) => cancel === error);
}

/** The plugin's error numbers can't be shown to a customer. */
function toFailure(error: unknown): unknown {
	// A text passes through, while an empty value becomes the general failure, as every number
	// does.
	return typeof error === "number" ? failure() : error || failure();
}
