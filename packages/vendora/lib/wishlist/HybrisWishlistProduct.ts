import CoreModel from "../core/records/CoreModel";
import type { Failure } from "../core/requests/failures";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";

interface WishRequest {
	/** A size, or the code of a product. */
	sku: string;
	channel?: string;
	storeId?: string;
	storeName?: string;
}

/** One change of the account's wishlist: saving it adds the product, destroying it takes it out. */
export default class HybrisWishlistProduct extends CoreModel<WishRequest> {
	override get idAttribute(): string {
		return "sku";
	}

	override url(): string {
		return this.composeBaseURL() + path`/users/${getUserId()}/wishlist`;
	}

	/**
	 * The record has its key from the start, so the library takes it for one that is there.
	 * To say it twice changes nothing: what a bad line has swallowed is sent again, once.
	 */
	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		const isRemoval = method === "delete";
		const url = isRemoval ? this.url() + path`/${this.id}` : this.url();
		const send = (error: SyncOptions["error"]) =>
			super.sync(isRemoval ? method : "create", model, {
				...options,
				url,
				error,
			});
		return send((failure) => {
			if (isLost(failure)) send(options.error);
			else options.error?.(failure);
		});
	}
}

/** The line broke off: nobody knows whether the shop has heard. */
function isLost({ status, statusText }: Failure): boolean {
	return status === 0 && statusText === "error";
}
