import context, { type Collections } from "ambientbox";
import { create } from "classbin";
import { debounceTrailing } from "paneworks";
import type InStoreStocks from "../products/InStoreStocks";
import { rememberAccount } from "./accountCopy";
import LocalWishlist from "./LocalWishlist";
import Wishlist from "./Wishlist";
import type WishlistProduct from "./WishlistProduct";

declare module "ambientbox" {
	interface Collections {
		/** The account's; it is empty while nobody is signed in. */
		wishlist?: Wishlist;
		/** The device's, for whoever isn't signed in. */
		wishlistLocal?: LocalWishlist;
		/** What the store in which the customer stands has of them. */
		wishlistInStoreStocks?: InStoreStocks;
	}
}

/** A burst of changes is one for the device. */
const COPY_DELAY_MS = 500;

/** Makes them at the first call. */
export function createLists(): Collections {
	const { collections } = context;
	if (collections.wishlist) return collections;
	collections.wishlist = new Wishlist();
	collections.wishlistLocal = new LocalWishlist();
	collections.wishlistInStoreStocks = create("InStoreStocks");
	followAccount(collections.wishlist);
	return collections;
}

/** The customer's own: which one it is changes with every sign-in and sign-out. */
export function getList(): Wishlist | LocalWishlist {
	const { wishlist, wishlistLocal } = createLists();
	const list = context.auth.isLoggedIn() ? wishlist : wishlistLocal;
	return list as Wishlist | LocalWishlist;
}

/** It changes by itself as well, from another phone: hearts and the device's copy go along. */
function followAccount(wishlist: Wishlist): void {
	const { pubsub } = context;
	const announce = (change: string, wish: WishlistProduct) =>
		pubsub.trigger(`wishlist:${change}:${wish.getCode()}`);
	wishlist.on("add", (wish) => announce("add", wish));
	wishlist.on("remove", (wish) => announce("remove", wish));
	wishlist.on("reset", (_list, { previousModels }) => {
		for (const wish of previousModels) announce("remove", wish);
	});
	const remember = debounceTrailing(rememberAccount, COPY_DELAY_MS);
	wishlist.on("update", () => remember(wishlist));
}
