import { callWhenIdle } from "platform/idleCalls";
import type CoreCollection from "./CoreCollection";

/**
 * Asks for a list when the app is idle. The list counts as being fetched from now on, so other
 * callers wait for it and don't ask the shop a second time.
 */
export function fetchWhenIdle(list: CoreCollection, fetch: () => void): void {
	list.fetching = true;
	callWhenIdle(fetch);
}
