import { utils } from "vendora";
import { getStoreId } from "./currentVisit";

/** What the store in which the customer is answers at a path of its own. */
export function storeUrl(path: string): string {
	const { BRAND_CODE } = env;
	const store = utils.path`/brands/${BRAND_CODE}/stores/${getStoreId()}`;
	return utils.getAPIUrl() + store + path;
}
