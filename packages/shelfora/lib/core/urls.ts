import { utils } from "vendora";
import { getStoreId } from "./currentVisit";

/** The address of a path below the current store. */
export function storeUrl(path: string): string {
	const { BRAND_CODE } = env;
	const store = utils.path`/brands/${BRAND_CODE}/stores/${getStoreId()}`;
	return utils.getAPIUrl() + store + path;
}
