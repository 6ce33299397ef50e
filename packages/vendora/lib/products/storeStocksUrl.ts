import { path } from "../core/requests/path";
import { getAPIUrl } from "../core/requests/urls";

/** Where a store tells what it has. */
export function storeStocksUrl(storeId: string): string {
	const { BRAND_CODE } = env;
	return (
		getAPIUrl() + path`/brands/${BRAND_CODE}/stores/${storeId}/stocks/detailed`
	);
}
