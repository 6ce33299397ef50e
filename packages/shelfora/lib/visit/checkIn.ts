import context from "ambientbox";
import { utils } from "vendora";

/** Enters the store whose code was read, and gives its id. A store's code is an address that names it. */
export function detectStoreIdFromUrl(text: string): string | undefined {
	const query = utils.parseUrl(text)?.searchParams;
	const storeId = query?.get("storeId") ?? undefined;
	context.pubsub.trigger("store:in", storeId, { qrcode: true });
	utils.vibrate();
	return storeId;
}
