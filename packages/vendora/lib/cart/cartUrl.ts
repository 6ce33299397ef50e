import { path } from "../core/requests/path";
import { getBaseUrl } from "../core/requests/urls";
import { getUserId } from "../core/signIn/user";

/** Where the shop has the carts of whoever uses the app, or one of them. */
export function cartUrl(code?: string): string {
	const carts = getBaseUrl() + path`/users/${getUserId()}/carts`;
	return code ? carts + path`/${code}` : carts;
}
