import context, { type Context } from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import type { Middleware } from "routeworks";
import type { ProductEvent } from "../analytics/busEvents";
import type { Trackable } from "../analytics/items";
import { forEachLimit } from "../core/helpers/mapLimit";
import Performance from "../core/performance/Performance";
import { ECOMMERCE, getStoreId } from "../core/position/currentStore";
import type { NotifiedProduct } from "../core/records/Notification";
import { whenFetched } from "../core/records/whenFetched";
import { isCancelled } from "../core/requests/failures";
import type BaseWishlistProduct from "./BaseWishlistProduct";
import { fetchAccountWishlist, fetchDeviceWishlist } from "./fetchWishes";
import { createLists, getList, STOCKS } from "./lists";
import { showSavedToast } from "./showSavedToast";
import type { WishlistPageOptions } from "./views/WishlistPage";
import type { WishData } from "./WishData";
import { removeWishlistCopy } from "./wishlistCopy";

interface AddWishOptions extends WishData {
	model?: (NotifiedProduct & Trackable) | null;
	/** Whether a toast tells the customer of the success or the failure. */
	notify?: boolean;
	analyticsEventName?: ProductEvent;
}

interface RemoveWishOptions {
	/** The code of the size, or of a product that was saved without one. */
	sku: string;
	/** Whether `sku` is the code of a product, all sizes of which are removed. */
	everySize?: boolean;
}

type Callback = (error?: unknown) => void;

/** Reads, shows and changes the wishlist: that of the account, or for a guest that of the device. */
export default class WishlistController {
	/** Makes the lists at the first call. */
	static initializeWishlist = createLists;

	/** A step of the start, which goes on while the lists are read. */
	static fetchWishlistMiddleware: Middleware = (_context, next) => {
		WishlistController.fetchWishlist();
		next();
	};

	/**
	 * Reads both lists. That of the account comes once the customer is signed in to the live
	 * database, too. Until then the app shows the device's copy of it.
	 */
	static fetchWishlist(done: Callback = () => {}): void {
		const end = Performance.measure("fetch wishlist");
		createLists();
		const loads = [fetchDeviceWishlist, fetchAccountWishlist];
		const run = (load: typeof fetchDeviceWishlist, next: Callback) =>
			load(next);
		forEachLimit(loads, loads.length, run, (error) => {
			end();
			if (error) {
				context.pubsub.trigger("error", error);
				context.pubsub.trigger("wishlist:error");
			}
			done(error);
		});
	}

	/** For the sign-out: empties the account's list, and removes its copy from the device. */
	static releaseWishlist(done: Callback = () => {}): void {
		const { wishlist } = context.collections;
		if (!wishlist) return;
		wishlist.releaseFirebase(true).reset();
		wishlist.fetched = false;
		WishlistController.releaseInStoreStocks();
		removeWishlistCopy();
		setTimeout(done);
	}

	/**
	 * Reads the stock of the saved sizes in the store where the customer is, and asks once more
	 * when the answer gets lost.
	 */
	static fetchInStoreStocks(done: Callback = () => {}): void {
		const { wishlistInStoreStocks: stocks } = context.collections;
		if (stocks) stocks.fetched = false;
		stocks?.fetch();
		whenFetched(stocks, (failure) =>
			done(isCancelled(failure) ? undefined : failure),
		);
	}

	/** Forgets the stock of the last store, also when it is still being read. */
	static releaseInStoreStocks(): void {
		const { wishlistInStoreStocks: stocks } = context.collections;
		if (!stocks) return;
		context.network.close(STOCKS);
		stocks.fetched = false;
		stocks.reset();
	}

	/** The first page of the wishlist's tab. */
	static openWishlistMiddleware(
		{ tabs }: Context,
		{ state = tabs.getActiveState() }: { state?: State },
		next: () => void,
	): void {
		WishlistController.openWishlistPage({ state });
		next();
	}

	static openWishlistPage(
		options: WishlistPageOptions = {},
		done: Callback = () => {},
	): void {
		const { wishlistLocal: collectionLocal } = createLists();
		openPage(
			{
				swipeBack: false,
				animated: false,
				back: false,
				collectionLocal,
				...options,
			},
			done,
		);
	}

	/** Opens a page with the products of one category. */
	static openProductsPage(
		options: WishlistPageOptions = {},
		done: Callback = () => {},
	): void {
		openPage(
			{ swipeBack: true, animated: true, back: true, group: false, ...options },
			done,
		);
	}

	/** Saves a size, or a product without one, together with the store where the customer is. */
	static addProduct(options: AddWishOptions, done: Callback = () => {}): void {
		const { pubsub } = context;
		const {
			model,
			notify = true,
			analyticsEventName = "product_add_to_wishlist",
		} = options;
		const list = getList();
		const wish = { b2c: true, ...options, ...findStore(options.storeId) };
		list.addProduct(wish, (error) => {
			if (error) {
				if (notify) pubsub.trigger("error", error);
				done(error);
				return;
			}
			if (notify) showSavedToast(list, options.sku, model);
			if (model) {
				const code = codeOf(model);
				const report = { products: [model], quantity: 1 };
				list.productsCodeCache.add(code);
				pubsub.trigger(`wishlist:add:${code}`);
				pubsub.trigger("analytics", analyticsEventName, report);
			}
			done();
		});
	}

	/** Succeeds at once when the list has no such product. */
	static removeProduct(
		{ sku, everySize = false }: RemoveWishOptions,
		done: Callback = () => {},
	): void {
		const wishes = getList().models.filter((wish) =>
			everySize ? wish.getCode() === sku : wish.id === sku,
		);
		forEachLimit(wishes, wishes.length, removeWish, (error) =>
			done(error ?? undefined),
		);
	}

	/**
	 * With a `sku`, tells whether the product is saved in that size or without a size. Otherwise,
	 * tells whether it is saved in any size.
	 */
	static isInWishlist({ sku, code }: { sku?: string; code?: string }): boolean {
		if (!sku)
			return code ? getList().checkProductAddedInWishlistByCode(code) : false;
		return getList().models.some((wish) =>
			wish.hasSizeVariant ? wish.id === sku : wish.id === code,
		);
	}
}

function openPage(options: WishlistPageOptions, done: Callback): void {
	const { wishlist, wishlistInStoreStocks } = createLists();
	const state = options.state ?? context.tabs.getActiveState();
	const page = create("WishlistPage", {
		collection: wishlist,
		collectionInStore: wishlistInStoreStocks,
		...options,
		state,
	});
	state?.get("viewstack")?.pushView(page, { animated: options.animated });
	setTimeout(done);
}

/** Gives the store to be saved with a product. Outside of a store there is none. */
function findStore(storeId = getStoreId()): WishData {
	if (!storeId || storeId === ECOMMERCE)
		return { storeId: undefined, storeName: undefined };
	const store = context.collections.stores?.get(storeId);
	return { storeId, storeName: store && String(store) };
}

/** The code of a product. In a line of the cart, the product inside the line has it. */
function codeOf(model: NotifiedProduct): string | undefined {
	return model.get("product")?.baseProduct ?? model.get("code");
}

/** The product leaves the list only when the shop has removed it. */
function removeWish(wish: BaseWishlistProduct, done: Callback): void {
	wish.destroy({
		wait: true,
		success: () => {
			context.pubsub.trigger(`wishlist:remove:${wish.getCode()}`);
			done();
		},
		error: (_wish, failure) => done(failure),
	});
}
