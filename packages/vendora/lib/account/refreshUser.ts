import type User from "./User";

/** Reads the customer's record anew. Whoever shows her name hears of it. */
export function refreshUser(user: User, done: () => void = () => {}): void {
	user.fetch({
		network: "user",
		success: () => {
			user.trigger("user:changed");
			done();
		},
		error: done,
	});
}
