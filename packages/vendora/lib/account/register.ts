import { isUnclear } from "../core/requests/failures";
import type { Callback } from "../core/requests/promises";
import type SignUp from "./SignUp";
import { settleByPassword } from "./settleByPassword";

/** Registrations that the shop may have accepted although a try failed. */
const unsure = new WeakSet<SignUp>();

/**
 * Sends a registration. After an unclear failure, the password tells whether it was accepted. A
 * plain refusal counts: some customers have forgotten that they have an account, and type its
 * password.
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
				settleByPassword({ username, password }, failure, done);
			else done(failure);
		},
	});
}
