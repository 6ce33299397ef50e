import context from "ambientbox";
import { type Failure, judge } from "../core/requests/failures";
import type { Credentials } from "../core/signIn/HybrisAuth";

/** What the shop may have done already, though its answer got lost. */
const lost = new WeakSet<object>();

/**
 * For a failed change after which a customer has a new password: when nobody knows whether
 * the shop has made it, the password tells, also when a second try is refused because of it.
 */
export function settleByPassword(
	change: object,
	{ credentials, failure }: { credentials: Credentials; failure: Failure },
	done: (error?: unknown) => void,
): void {
	if (judge(failure) === "unclear") lost.add(change);
	if (!lost.has(change)) {
		done(failure);
		return;
	}
	context.auth.checkPassword(credentials, (isRight) =>
		done(isRight ? undefined : failure),
	);
}
