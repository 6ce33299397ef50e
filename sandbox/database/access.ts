import { keysOf } from "./tree";

/** Refuses a request, with a status that clients know. */
export class Denial extends Error {
	constructor(readonly status: "permission_denied" | "expired_token") {
		super(status);
	}
}

/**
 * Whether a client may read and write at a path. Only the customer who owns a wishlist may use it,
 * and nobody may use the branches that contain all wishlists. Everybody may use everything else.
 */
export function isOpen(path: string, customer?: string): boolean {
	const [branch, , owner] = keysOf(path);
	if (branch === undefined) return false;
	return branch !== "wishlists" || (Boolean(owner) && owner === customer);
}
