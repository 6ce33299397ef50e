import context from "ambientbox";
import { getStoreId } from "../core/position/currentStore";
import { readTakesRequests } from "./visit";

/**
 * Whether customers can ask the staff of the current store for products in the app. Until the
 * stores have come, it is as it was when the visit began.
 */
export function takesRequests(): boolean {
	const store = context.collections?.stores?.get(getStoreId());
	return store?.enabledForRFID() ?? readTakesRequests();
}
