import context, { type Context } from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import type { Middleware } from "routeworks";
import type { ProductEvent } from "../analytics/busEvents";
import type { Trackable } from "../analytics/items";
import { settleLimit } from "../core/helpers/mapLimit";
import Performance from "../core/performance/Performance";
import { ECOMMERCE, getStoreId } from "../core/position/currentStore";
import type { NotifiedProduct } from "../core/records/Notification";
import { forgetAccount } from "./accountCopy";
import type BaseWishlistProduct from "./BaseWishlistProduct";
import { fetchAccount, fetchDevice } from "./fetchWishes";
import { createLists, getList } from "./lists";
import { tellOfWish } from "./tellOfWish";
import type { WishlistPageOptions } from "./views/WishlistPage";
import type { WishData } from "./WishData";

interface AddWishOptions extends WishData {
	model?: (NotifiedProduct & Trackable) | null;
	/** Whether the customer is told what came of it. */
	notify?: boolean;
	analyticsEventName?: ProductEvent;
}

interface RemoveWishOptions {
	/** The size, or the code of a product that was saved without one. */
	sku: string;
	/** Whether all sizes of the product of that code go. */
	everySize?: boolean;
}

type Callback = (error?: unknown) => void;

/** Has the customer's wishlist, be it the account's or the device's, and changes it. */
export default class WishlistController {
	/** Makes the lists, once. */
	static initializeWishlist = createLists;

	/** The boot step that loads the lists while the app goes on. */
	static fetchWishlistMiddleware: Middleware = (_context, next) => {
		WishlistController.fetchWishlist();
		next();
	};

	/**
	 * The live database shows the account's list once the customer is signed in there, too.
	 * Until then there is what the device remembers of it.
	 */
	static fetchWishlist(done: Callback = () => {}): void {
		const end = Performance.measure("fetch wishlist");
		createLists();
		const loads = [fetchDevice, fetchAccount];
		const run = (load: typeof fetchDevice, next: Callback) => load(next);
		settleLimit(loads, loads.length, run, (error) => {
			end();
			if (error) {
				context.pubsub.trigger("error", error);
				context.pubsub.trigger("wishlist:error");
			}
			done(error);
		});
	}

	/** Nobody who uses the app next sees what the account has. */
	static releaseWishlist(done: Callback = () => {}): void {
		const { wishlist, wishlistInStoreStocks } = context.collections;
		if (!wishlist) return;
		wishlist.releaseFirebase(true).reset();
		wishlist.fetched = false;
		wishlistInStoreStocks?.reset();
		forgetAccount();
		setTimeout(done);
	}

	/** Asks the store in which the customer stands what it has of her wishes. */
	static fetchInStoreStocks(done: Callback = () => {}): void {
		const { wishlistInStoreStocks } = context.collections;
		const list = getList();
		wishlistInStoreStocks?.fetch({
			network: "wishlist:in-stock",
			products: list,
			success: () => done(),
			error: (_stocks, failure) => done(failure),
		});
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

	/** The products of one category. */
	static openProductsPage(
		options: WishlistPageOptions = {},
		done: Callback = () => {},
	): void {
		openPage(
			{ swipeBack: true, animated: true, back: true, group: false, ...options },
			done,
		);
	}

	/** Saves a size, or a product without one, and where the customer stood when she did. */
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
			if (notify) tellOfWish(list, options.sku, model);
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

	/** What isn't there needs no removal. */
	static removeProduct(
		{ sku, everySize = false }: RemoveWishOptions,
		done: Callback = () => {},
	): void {
		const wishes = getList().models.filter((wish) =>
			everySize ? wish.getCode() === sku : wish.id === sku,
		);
		settleLimit(wishes, wishes.length, removeWish, (error) =>
			done(error ?? undefined),
		);
	}

	/** By the code alone in whatever size, else in that size or without one. */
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

/** Outside of a store, and online, there is none to be kept. */
function findStore(storeId = getStoreId()): WishData {
	if (!storeId || storeId === ECOMMERCE)
		return { storeId: undefined, storeName: undefined };
	const store = context.collections.stores?.get(storeId);
	return { storeId, storeName: store && String(store) };
}

/** A line of the cart has its product inside. */
function codeOf(model: NotifiedProduct): string | undefined {
	return model.get("product")?.baseProduct ?? model.get("code");
}

/** It leaves its list only when it is gone for good. */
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
