import context from "ambientbox";
import { utils } from "vendora";

/** Enters the store whose QR code was read, and gives its id, which the code's address holds. */
export function detectStoreIdFromUrl(text: string): string | undefined {
	const query = utils.parseUrl(text)?.searchParams;
	const storeId = query?.get("storeId") ?? undefined;
	context.pubsub.trigger("store:in", storeId, { qrcode: true });
	utils.vibrate();
	return storeId;
}
