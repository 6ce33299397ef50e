import context from "ambientbox";
import { judge } from "../core/requests/failures";
import type { Callback } from "../core/requests/promises";
import type { Credentials } from "../core/signIn/HybrisAuth";

/**
 * Finds out what became of a failed request that gives a customer a new password. The shop may
 * have accepted it although its answer got lost, and it refuses the same request when that
 * arrives a second time. If the new password opens the account, the request was accepted.
 */
export function checkByPassword(
	credentials: Credentials,
	failure: unknown,
	done: Callback,
): void {
	if (["cancelled", "silent"].includes(judge(failure))) done(failure);
	else
		context.auth.checkPassword(credentials, (isRight) =>
			done(isRight ? undefined : failure),
		);
}
