import context from "ambientbox";
import { isUnclear } from "../core/requests/failures";
import type User from "./User";

const NETWORK = "user";

/** Reads the customer's record again, and tells the views that show it. */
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

/** Ends a read of the record that is under way. */
export function dropRefresh(): void {
	context.network.close(NETWORK);
}

/** When it is unclear whether the shop has made a change, reads the record to find out. */
export function refreshAfter(failure: unknown, user: User): void {
	if (isUnclear(failure)) refreshUser(user);
}
