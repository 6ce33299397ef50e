import context from "ambientbox";
import { isUnclear } from "../core/requests/failures";
import type User from "./User";

const NETWORK = "user";

/** Reads the customer's record anew. Whoever shows her name hears of it. */
export function refreshUser(user: User, done: () => void = () => {}): void {
	dropRefresh();
	user.fetch({
		network: NETWORK,
		success: () => {
			user.trigger("user:changed");
			done();
		},
		error: done,
	});
}

/** What was read before a change would undo it here. */
export function dropRefresh(): void {
	context.network.close(NETWORK);
}

/** Without a word from the shop after a change, her record tells what it has. */
export function refreshAfter(failure: unknown, user: User): void {
	if (isUnclear(failure)) refreshUser(user);
}
