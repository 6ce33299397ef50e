import context from "ambientbox";
import type { Callback } from "../core/requests/promises";
import type SignUp from "./SignUp";
import { settleByPassword } from "./settleByPassword";

/** The email address that had no account with the typed password before the first try. */
const newAddresses = new WeakMap<SignUp, string | undefined>();

/**
 * Sends a registration, and finds out whether it was accepted. The password tells this only
 * if it didn't open an account before: some customers have forgotten that they have one.
 */
export function register(newcomer: SignUp, done: Callback): void {
	const { email: username, password } = newcomer.attributes;
	const credentials = { username, password };
	const send = (isNew: boolean) =>
		newcomer.save(null, {
			network: "user:new",
			validate: false,
			success: () => done(),
			error: (_newcomer: unknown, failure: unknown) => {
				if (isNew) settleByPassword(credentials, failure, done);
				else done(failure);
			},
		});
	if (newAddresses.get(newcomer) === username) {
		send(true);
		return;
	}
	context.auth.checkPassword(credentials, (isKnown) => {
		if (!isKnown) newAddresses.set(newcomer, username);
		send(!isKnown);
	});
}
