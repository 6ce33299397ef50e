import { callWhenIdle } from "platform/idleCalls";
import type CoreCollection from "./CoreCollection";

/**
 * Asks for a list in a quiet moment, behind what the customer waits for. From now on the
 * list counts as on its way for those who need it.
 */
export function fetchWhenIdle(list: CoreCollection, fetch: () => void): void {
	list.fetching = true;
	callWhenIdle(fetch);
}
