import { keysOf } from "./tree";

/** Ends a request with the word that clients know for it. */
export class Denial extends Error {
	constructor(readonly status: "permission_denied" | "expired_token") {
		super(status);
	}
}

/**
 * Whether somebody may read and write there: a customer's own records are closed to
 * all others, and so is every place that holds them; the rest is open to everybody.
 */
export function isOpen(path: string, customer?: string): boolean {
	const [branch, , owner] = keysOf(path);
	if (branch === undefined) return false;
	return branch !== "wishlists" || (Boolean(owner) && owner === customer);
}
