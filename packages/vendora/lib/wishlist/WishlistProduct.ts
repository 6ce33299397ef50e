import { create } from "classbin";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import BaseWishlistProduct from "./BaseWishlistProduct";

/** A product on the account's wishlist. It comes from the live database, and requests to the back end change it. */
export default class WishlistProduct extends BaseWishlistProduct {
	override sync(
		method: SyncMethod,
		_wish: this,
		options?: SyncOptions,
	): JQueryXHR {
		if (method !== "delete")
			throw new Error(
				"Use HybrisWishlistProduct to change the account's wishlist",
			);
		const request = create("HybrisWishlistProduct", { sku: String(this.id) });
		return request.sync(method, request, options);
	}
}
