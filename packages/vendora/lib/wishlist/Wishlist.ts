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

/** What the live database has at the place of a list. */
interface Snapshot {
	val(): Record<string, WishAttributes> | null;
}

/**
 * The wishlist of the customer's account. It follows the live database, and is changed
 * by requests to the commerce back end alone: what they did comes back from there.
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

	/** Calls back as soon as the product is saved. It comes into the list a moment later. */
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

	/** In whatever size. */
	checkProductAddedInWishlistByCode(code: string): boolean {
		return this.productsCodeCache.has(code);
	}

	/** What the list held before may have changed, or gone, while it heard nothing. */
	#takeAll(value: Snapshot): void {
		this.set(Object.values(value.val() ?? {}));
	}
}
