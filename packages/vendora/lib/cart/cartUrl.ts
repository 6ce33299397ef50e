import { path } from "../core/requests/path";
import { getBaseUrl } from "../core/requests/urls";
import { getUserId } from "../core/signIn/user";

/** The URL of the current user's carts, or of the cart with this code. */
export function cartUrl(code?: string): string {
	const carts = getBaseUrl() + path`/users/${getUserId()}/carts`;
	return code ? carts + path`/${code}` : carts;
}
