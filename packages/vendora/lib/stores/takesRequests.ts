import context from "ambientbox";
import { getStoreId } from "../core/position/currentStore";

/**
 * Whether the staff of the store that the customer is in bring what she asks for in the
 * app. As long as the stores aren't known, they do.
 */
export function takesRequests(): boolean {
	const store = context.collections?.stores?.get(getStoreId());
	return store?.enabledForRFID() !== false;
}
