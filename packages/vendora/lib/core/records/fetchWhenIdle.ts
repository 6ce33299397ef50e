import { callWhenIdle } from "platform/idleCalls";
import type CoreCollection from "./CoreCollection";

/**
 * Asks for a list when the app is idle. The list counts as being fetched from now on, so
 * others wait for it and don't ask a second time.
 */
export function fetchWhenIdle(list: CoreCollection, fetch: () => void): void {
	list.fetching = true;
	callWhenIdle(fetch);
}
