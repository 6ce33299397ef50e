import { create } from "classbin";
import { FirebaseCollection, type LiveOptions } from "tidewire";
import { getRegionCode } from "../core/country/countryRecord";
import { path } from "../core/requests/path";
import { getCustomerId } from "../core/signIn/user";
import ProductCodes from "./ProductCodes";
import type { WishAttributes } from "./WishAttributes";
import { requireSku, type WishData } from "./WishData";
import WishlistProduct from "./WishlistProduct";
import { compareWishes, findWishes, UNKNOWN_CATEGORY } from "./wishes";

export interface WishlistOptions extends LiveOptions {
	/** For a list of one category. */
	categoryId?: string | null;
}

/** The answer of the live database. */
interface Snapshot {
	val(): Record<string, WishAttributes> | null;
}

/**
 * The wishlist of the customer's account. Requests to the commerce back end change it, and the
 * change then arrives from the live database.
 */
export default class Wishlist extends FirebaseCollection<WishlistProduct> {
	declare categoryId: string | null;
	declare productsCodeCache: ProductCodes;

	constructor(
		wishes?: (WishlistProduct | WishAttributes)[],
		options?: WishlistOptions,
	) {
		super(wishes, options);
	}

	override preinitialize(
		wishes?: unknown,
		options: WishlistOptions = {},
	): void {
		super.preinitialize(wishes, options);
		this.categoryId = options.categoryId ?? null;
		this.productsCodeCache = new ProductCodes(this);
		this.on("sync", (list: unknown, value: Snapshot) => {
			if (list === this) this.#takeAll(value);
		});
	}

	override get model() {
		return WishlistProduct;
	}

	override url(): string {
		return path`/wishlists/${getRegionCode()}/${getCustomerId() ?? ""}`;
	}

	override comparator(a: WishlistProduct, b: WishlistProduct): number {
		return compareWishes(a, b);
	}

	getCategoryId(): string | null {
		return this.categoryId;
	}

	/** Calls back when the product is saved. It arrives in the list a moment later. */
	addProduct(
		data: WishData | string,
		done: (error?: unknown) => void = () => {},
	): void {
		const wish = typeof data === "string" ? { sku: data } : data;
		const { b2c, storeId, storeName } = wish;
		const request = create("HybrisWishlistProduct", {
			sku: requireSku(wish),
			channel: b2c ? "b2c" : "",
			...(storeId && { storeId }),
			...(storeName && { storeName }),
		});
		request.save(null, {
			success: () => done(),
			error: (_request, failure) => done(failure),
		});
	}

	removeProduct(sku: string, done: (error?: unknown) => void = () => {}): void {
		create("HybrisWishlistProduct", { sku }).destroy({
			success: () => done(),
			error: (_request, failure) => done(failure),
		});
	}

	getNewWishlistFromCategory(categoryId: string): Wishlist {
		return new Wishlist(findWishes(this, categoryId), { categoryId });
	}

	getUnknownProducts(): Wishlist {
		return this.getNewWishlistFromCategory(UNKNOWN_CATEGORY);
	}

	/** Whether the product is in the list, in any size. */
	checkProductAddedInWishlistByCode(code: string): boolean {
		return this.productsCodeCache.has(code);
	}

	/** Replaces the products, because some may have been changed or removed while the list didn't follow the live database. */
	#takeAll(value: Snapshot): void {
		this.set(Object.values(value.val() ?? {}));
	}
}
