import { kept } from "../core/kept";

/**
 * Gives the next number for a request. The numbers begin with 1 every day, and each try gets a
 * new one.
 */
export function createRequestId(): number {
	const last = Number.parseInt(String(kept.requestId.get()), 10) || 0;
	kept.requestId.set(last + 1);
	return last + 1;
}
