import context from "ambientbox";
import { Collection } from "modelbase";
import { getCountryCode } from "../core/country/countries";
import { forEachLimit, mapLimit } from "../core/helpers/mapLimit";
import { CatchUp } from "../core/requests/CatchUp";
import { isRefused } from "../core/requests/failures";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { getCustomerId, getUserId } from "../core/signIn/user";
import { isSku } from "../products/productCodes";
import LocalWishlistProduct, { store } from "./LocalWishlistProduct";
import ProductCodes from "./ProductCodes";
import type { WishAttributes } from "./WishAttributes";
import { requireSku, type WishData } from "./WishData";
import type { WishlistOptions } from "./Wishlist";
import { compareWishes, findWishes, UNKNOWN_CATEGORY } from "./wishes";

type Done = (error?: unknown, wish?: LocalWishlistProduct) => void;

const REFRESH_LIMIT = 20;

/** The wishlist of a guest, which is kept on the device. */
export default class LocalWishlist extends Collection<LocalWishlistProduct> {
	declare categoryId: string | null;
	declare productsCodeCache: ProductCodes;
	/** Moves the remaining products to the account when the phone is online again. */
	readonly #catchUp = new CatchUp(() => this.moveToLoggedUserWishlist());

	constructor(
		wishes?: (LocalWishlistProduct | WishAttributes)[],
		options?: Pick<WishlistOptions, "categoryId">,
	) {
		super(wishes, options);
	}

	/**
	 * The list is emptied when the customer chooses another country, because each country sells
	 * other products.
	 */
	override preinitialize(
		_wishes?: unknown,
		{ categoryId = null }: WishlistOptions = {},
	): void {
		this.categoryId = categoryId;
		this.productsCodeCache = new ProductCodes(this);
		if (categoryId) return;
		let country = getCountryCode();
		this.listenTo(context.pubsub, "change:country", (chosen: string) => {
			if (chosen === country) return;
			country = chosen;
			this.clearLocalStorage();
		});
	}

	override get model() {
		return LocalWishlistProduct;
	}

	override sync(
		method: SyncMethod,
		list: this,
		options?: SyncOptions,
	): JQueryXHR {
		return store.sync(method, list, options);
	}

	override comparator(
		a: LocalWishlistProduct,
		b: LocalWishlistProduct,
	): number {
		return compareWishes(a, b);
	}

	getCategoryId(): string | null {
		return this.categoryId;
	}

	addProduct(data: WishData | string, done: Done = () => {}): void {
		const wish = typeof data === "string" ? { sku: data } : data;
		const kept = this.get(requireSku(wish));
		if (kept) {
			done(undefined, kept);
			return;
		}
		LocalWishlistProduct.createDataFromSKU(wish, (error, attributes) => {
			if (error || !attributes) {
				done(error);
				return;
			}
			this.create(attributes, {
				wait: true,
				success: (created: LocalWishlistProduct) => done(undefined, created),
				error: (_wish: unknown, failure: unknown) => done(failure),
			});
		});
	}

	removeProduct(id: string): LocalWishlistProduct | undefined {
		const wish = this.get(id);
		wish?.destroy();
		return wish;
	}

	/**
	 * Moves all products to the account. A product that couldn't be saved there stays here until
	 * the next sign-in of the same customer. One that the shop no longer has is removed. When
	 * the connection breaks, the rest is moved when the phone is online again.
	 */
	moveToLoggedUserWishlist(done: (error?: unknown) => void = () => {}): void {
		if (!context.auth.isLoggedIn()) {
			this.#catchUp.end();
			done();
			return;
		}
		const { wishlist } = context.collections;
		const user = getUserId();
		const wishes = this.#reserveFor(getCustomerId());
		let isCutOff = false;
		forEachLimit(
			wishes,
			1,
			(wish, next) => {
				if (isCutOff || !wishlist || getUserId() !== user) {
					next();
					return;
				}
				const { sku, code } = wish.attributes;
				const data = { sku: isSku(sku) ? sku : code, b2c: wish.isB2C };
				wishlist.addProduct(data, (failure) => {
					const isGone = isRefused(Object(failure), [404]);
					if (!failure || isGone) this.removeProduct(String(wish.id));
					isCutOff = Object(failure).status === 0;
					next(isGone ? undefined : failure);
				});
			},
			(error) => {
				if (isCutOff) this.#catchUp.begin();
				else this.#catchUp.end();
				done(error);
			},
		);
	}

	getNewWishlistFromCategory(categoryId: string): LocalWishlist {
		return new LocalWishlist(findWishes(this, categoryId), { categoryId });
	}

	getUnknownProducts(): LocalWishlist {
		return this.getNewWishlistFromCategory(UNKNOWN_CATEGORY);
	}

	/** Whether the product is in the list, in any size. */
	checkProductAddedInWishlistByCode(code: string): boolean {
		return this.productsCodeCache.has(code);
	}

	clearLocalStorage(): void {
		for (const { id } of [...this.models]) this.removeProduct(String(id));
		store.records = [];
		this.trigger("update", this, {});
	}

	/** Reads texts, pictures and prices again. A product that was removed meanwhile stays removed. */
	refreshProducts(done: (error?: unknown) => void): void {
		mapLimit(
			[...this.models],
			REFRESH_LIMIT,
			(wish, next) =>
				wish.refreshProduct((error, attributes) => {
					if (attributes && this.get(wish)) wish.save(attributes);
					next(error);
				}),
			done,
		);
	}

	/**
	 * Gives the products that don't wait for another customer, and marks them with this customer's
	 * number. If they don't reach the account now, no other customer gets them.
	 */
	#reserveFor(customer: string | number | null): LocalWishlistProduct[] {
		const waitsFor = String(customer);
		const wishes = this.models.filter(({ attributes }) =>
			[undefined, waitsFor].includes(attributes.waitsFor),
		);
		if (customer !== null) for (const wish of wishes) wish.save({ waitsFor });
		return wishes;
	}
}
