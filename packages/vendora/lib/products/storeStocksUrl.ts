import { path } from "../core/requests/path";
import { getAPIUrl } from "../core/requests/urls";

/** The address of the stock of a store. */
export function storeStocksUrl(storeId: string): string {
	const { BRAND_CODE } = env;
	return (
		getAPIUrl() + path`/brands/${BRAND_CODE}/stores/${storeId}/stocks/detailed`
	);
}
