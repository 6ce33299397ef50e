import type { Callback } from "../core/requests/promises";
import type SignUp from "./SignUp";
import { settleByPassword } from "./settleByPassword";

/** Sends a registration, and finds out whether it was accepted. */
export function register(newcomer: SignUp, done: Callback): void {
	const { email: username, password } = newcomer.attributes;
	newcomer.save(null, {
		network: "user:new",
		validate: false,
		success: () => done(),
		error: (_newcomer: unknown, failure: unknown) =>
			settleByPassword({ username, password }, failure, done),
	});
}
