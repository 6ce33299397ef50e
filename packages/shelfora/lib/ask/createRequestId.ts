import { kept } from "../core/kept";

/** Counts the requests of the device and the day, from 1. One that fails counts, too. */
export function createRequestId(): number {
	const last = Number.parseInt(String(kept.requestId.get()), 10) || 0;
	kept.requestId.set(last + 1);
	return last + 1;
}
