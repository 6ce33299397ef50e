import CoreModel, { type Attributes } from "../core/records/CoreModel";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";

interface WishRequest extends Attributes {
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

	/** The record has its key from the start, so the library takes it for one that is there. */
	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		if (method !== "delete") return super.sync("create", model, options);
		const url = this.url() + path`/${this.id}`;
		return super.sync(method, model, { ...options, url });
	}
}
