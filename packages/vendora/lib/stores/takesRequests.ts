import context from "ambientbox";
import { getStoreId } from "../core/position/currentStore";

/**
 * Whether customers can ask the staff of the current store for products in the app. It is
 * true until the stores have come.
 */
export function takesRequests(): boolean {
	const store = context.collections?.stores?.get(getStoreId());
	return store?.enabledForRFID() !== false;
}
