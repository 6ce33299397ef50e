import context, { type Collections } from "ambientbox";
import { debounceTrailing } from "paneworks";
import InStoreStocks from "../products/InStoreStocks";
import LocalWishlist from "./LocalWishlist";
import Wishlist from "./Wishlist";
import type WishlistProduct from "./WishlistProduct";
import { keepWishlistCopy } from "./wishlistCopy";

declare module "ambientbox" {
	interface Collections {
		/** The list of the account, which is empty for a guest. */
		wishlist?: Wishlist;
		/** The list of the device, for guests. */
		wishlistLocal?: LocalWishlist;
		/** The stock of the saved sizes in the store where the customer is. */
		wishlistInStoreStocks?: InStoreStocks;
	}
}

/** The name of the request for the stock of the store. The request is cancelled by this name. */
export const STOCKS = "wishlist:in-stock";

/** The device's copy is written this long after the last of several changes. */
const COPY_DELAY_MS = 500;

class WishStocks extends InStoreStocks {
	/** Reads the stock of all wishes when the caller names no products. */
	override fetch(options?: Parameters<InStoreStocks["fetch"]>[0]): JQueryXHR {
		return super.fetch({ network: STOCKS, products: getList(), ...options });
	}
}

/** Makes the lists at the first call, and gives all shared lists. */
export function createLists(): Collections {
	const { collections } = context;
	if (collections.wishlist) return collections;
	collections.wishlist = new Wishlist();
	collections.wishlistLocal = new LocalWishlist();
	collections.wishlistInStoreStocks = new WishStocks();
	followAccount(collections.wishlist);
	return collections;
}

/** The list of the account, or for a guest that of the device. Ask again after a sign-in or sign-out. */
export function getList(): Wishlist | LocalWishlist {
	const { wishlist, wishlistLocal } = createLists();
	const list = context.auth.isLoggedIn() ? wishlist : wishlistLocal;
	return list as Wishlist | LocalWishlist;
}

/** Updates the hearts and the device's copy at every change, also when it was made on another phone. */
function followAccount(wishlist: Wishlist): void {
	const { pubsub } = context;
	const announce = (change: string, wish: WishlistProduct) =>
		pubsub.trigger(`wishlist:${change}:${wish.getCode()}`);
	wishlist.on("add", (wish) => announce("add", wish));
	wishlist.on("remove", (wish) => announce("remove", wish));
	wishlist.on("reset", (_list, { previousModels }) => {
		for (const wish of previousModels) announce("remove", wish);
	});
	const remember = debounceTrailing(keepWishlistCopy, COPY_DELAY_MS);
	wishlist.on("update", () => remember(wishlist));
}
