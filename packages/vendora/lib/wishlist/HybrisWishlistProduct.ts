import CoreModel from "../core/records/CoreModel";
import { judge } from "../core/requests/failures";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";

interface WishRequest {
	/** The code of a size or of a product. */
	sku: string;
	channel?: string;
	storeId?: string;
	storeName?: string;
}

/** A request to change the account's wishlist: `save` adds the product, `destroy` removes it. */
export default class HybrisWishlistProduct extends CoreModel<WishRequest> {
	override get idAttribute(): string {
		return "sku";
	}

	override url(): string {
		return this.composeBaseURL() + path`/users/${getUserId()}/wishlist`;
	}

	/**
	 * The record has an id from the start, so the library would update it in place of creating
	 * it. A request without an answer of the shop is sent once more, which is safe: the shop
	 * keeps each product once.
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
			if (judge(failure) === "unclear") send(options.error);
			else options.error?.(failure);
		});
	}
}
