import type { Failure } from "../core/requests/failures";
import type SignUp from "./SignUp";
import { settleByPassword } from "./settleByPassword";

/** Opens an account, error first. */
export function register(
	newcomer: SignUp,
	done: (error?: unknown) => void,
): void {
	const { email: username, password } = newcomer.attributes;
	const credentials = { username, password };
	newcomer.save(null, {
		network: "user:new",
		validate: false,
		success: () => done(),
		error: (_newcomer: unknown, failure: Failure) =>
			settleByPassword(newcomer, { credentials, failure }, done),
	});
}
