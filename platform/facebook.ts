/*
 * Signs a customer in through the Facebook plugin, renews the token and signs out. The plugin is
 * looked up at each call; without it or the needed method, signing in and renewing fail at once.
 * `done` takes the error first, and in `signIn` a null without a second value means that the
 * customer cancelled.
 */
import { plugin } from "./bridge";
import type { SocialNetwork } from "./socialNetwork";

interface Answer {
	authResponse?: { userID?: string; accessToken?: string };
}

interface FacebookPlugin {
	login?(
		permissions: string[],
		done: (answer: Answer) => void,
		failed: (error: unknown) => void,
	): void;
	getLoginStatus?(
		done: (answer: Answer) => void,
		failed: (error: unknown) => void,
	): void;
	logout?(done: () => void, failed: () => void): void;
}

declare module "./bridge" {
	interface Plugins {
		facebook: FacebookPlugin;
	}
}

const CANCELLED = "User cancelled.";
const CANCELLED_CODE = "4201";

const failure = () => new Error("Facebook auth failed");

export const facebook: SocialNetwork = {
	failure,

	signIn(done) {
		const network = plugin("facebook");
		if (!network?.login) {
			done(failure());
			return;
		}
		network.login(
			["public_profile", "email"],
			({ authResponse: { userID, accessToken } = {} }) => {
				if (userID && accessToken)
					done(null, { userId: userID, token: accessToken });
				else done(failure());
			},
			(error) => done(isCancelled(error) ? null : toFailure(error)),
		);
	},

	// Unlike `signIn`, this hands the plugin's own error on unchanged; only an empty one becomes
	// `failure()`.
	renew(done) {
		const network = plugin("facebook");
		if (!network?.getLoginStatus) {
			done(failure());
			return;
		}
		network.getLoginStatus(
			({ authResponse }) => {
				if (authResponse?.accessToken) done(null, authResponse.accessToken);
				else done(failure());
			},
			(error) => done(error || failure()),
		);
	},

	signOut() {
		plugin("facebook")?.logout?.(
			() => {},
			() => {},
		);
	},
};

/**
 * An object is judged by its code as text, so 4201 and "4201" both count; anything else must equal
 * the message.
 */
function isCancelled(error: unknown): boolean {
	if (typeof error !== "object" || !error) return error === CANCELLED;
	return "errorCode" in error && String(error.errorCode) === CANCELLED_CODE;
}

/** The plugin's error records can't be shown to a customer. */
function toFailure(error: unknown): unknown {
	// Null is an "object" here too, so it also becomes the general failure.
	return typeof error === "object" ? failure() : error || failure();
}
