import { kept } from "../core/kept";

/** The next number for a request. It begins with 1 every day, and a failed request uses one up, too. */
export function createRequestId(): number {
	const last = Number.parseInt(String(kept.requestId.get()), 10) || 0;
	kept.requestId.set(last + 1);
	return last + 1;
}
