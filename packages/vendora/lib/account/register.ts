import context from "ambientbox";
import type { Callback } from "../core/requests/promises";
import type SignUp from "./SignUp";
import { settleByPassword } from "./settleByPassword";

/** Email addresses that had no account with the typed password before the first try. */
const newAddresses = new Set<string | undefined>();

/**
 * Sends a registration, and finds out whether it was accepted. The password tells this only
 * if it didn't open an account before: some customers have forgotten that they have one.
 */
export function register(newcomer: SignUp, done: Callback): void {
	const { email: username, password } = newcomer.attributes;
	const credentials = { username, password };
	const send = () =>
		newcomer.save(null, {
			network: "user:new",
			validate: false,
			success: () => done(),
			error: (_newcomer: unknown, failure: unknown) => {
				if (!newAddresses.has(username)) done(failure);
				else settleByPassword(credentials, failure, done);
			},
		});
	if (newAddresses.has(username)) {
		send();
		return;
	}
	context.auth.checkPassword(credentials, (isKnown) => {
		if (!isKnown) newAddresses.add(username);
		send();
	});
}
