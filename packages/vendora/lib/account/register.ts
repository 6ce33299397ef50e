import { isUnclear } from "../core/requests/failures";
import type { Callback } from "../core/requests/promises";
import { checkByPassword } from "./checkByPassword";
import type SignUp from "./SignUp";

/** Registrations that the shop may have accepted although a try failed. */
const unsure = new WeakSet<SignUp>();

/**
 * Sends a registration. After an unclear failure, the app tries the password to find out whether
 * the registration was accepted. It doesn't do so after a clear refusal, because the customer may
 * have forgotten an older account with the same password.
 */
export function register(newcomer: SignUp, done: Callback): void {
	const { email: username, password } = newcomer.attributes;
	newcomer.save(null, {
		network: "user:new",
		validate: false,
		success: () => done(),
		error: (_newcomer: unknown, failure: unknown) => {
			if (isUnclear(failure)) unsure.add(newcomer);
			if (unsure.has(newcomer))
				checkByPassword({ username, password }, failure, done);
			else done(failure);
		},
	});
}
