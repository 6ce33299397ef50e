import { l } from "../core/country/localizations";
import RecordStore from "../core/helpers/RecordStore";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import BaseWishlistProduct from "./BaseWishlistProduct";
import { describeWish } from "./describeWish";
import type { WishAttributes } from "./WishAttributes";
import type { WishData } from "./WishData";

type Done = (error?: unknown, attributes?: WishAttributes) => void;

/** The storage of the guest's wishlist on the device. */
export const store = new RecordStore("LocalWishlist");

/** A product on the wishlist of a guest. */
export default class LocalWishlistProduct extends BaseWishlistProduct {
	/** Reads the product, and gives the attributes that the device keeps. */
	static createDataFromSKU(
		{ sku = "", b2c, storeId, storeName }: WishData,
		done: Done,
	): void {
		describeWish(sku, (error, wish) => {
			if (wish) {
				const store = storeId ? { storeId, storeName } : {};
				const created = new Date().toISOString();
				done(null, { ...wish, ...store, channel: b2c ? "b2c" : "", created });
			} else done(error ?? new Error(l("PRODUCTS->PRODUCT_NOT_FOUND")));
		});
	}

	override sync(
		method: SyncMethod,
		wish: this,
		options?: SyncOptions,
	): JQueryXHR {
		return store.sync(method, wish, options);
	}

	/** Reads the product again. Gives no attributes when it is no longer sold. */
	refreshProduct(done: Done): void {
		describeWish(String(this.id), done);
	}
}
