import { kept } from "../core/kept";

/**
 * Gives the next number for a request. The numbers begin with 1 every day. A request that is
 * sent again gets a new number, too.
 */
export function createRequestId(): number {
	const last = Number.parseInt(String(kept.requestId.get()), 10) || 0;
	kept.requestId.set(last + 1);
	return last + 1;
}
