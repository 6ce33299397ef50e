import context from "ambientbox";
import { firstImages } from "./describeWish";
import type { WishAttributes } from "./WishAttributes";
import type Wishlist from "./Wishlist";

interface Copy {
	/** The address of the list, which names the customer and the country. */
	place: string;
	wishes: WishAttributes[];
}

const KEY = "Wishlist";

/** Shows the last known wishlist of the account until the live database has answered. */
export function showWishlistCopy(wishlist: Wishlist): void {
	if (wishlist.length > 0) return;
	try {
		const copy: Copy | null = JSON.parse(localStorage.getItem(KEY) ?? "null");
		if (copy?.place === wishlist.url()) wishlist.add(copy.wishes);
	} catch {
		removeWishlistCopy();
	}
}

/** Stores a copy of the account's wishlist on the device, for the next start. */
export function keepWishlistCopy(wishlist: Wishlist): void {
	if (!context.auth.isLoggedIn()) return;
	const wishes = wishlist.models.map(({ attributes }) => {
		return { ...attributes, images: firstImages(attributes.images) };
	});
	const copy: Copy = { place: wishlist.url(), wishes };
	try {
		localStorage.setItem(KEY, JSON.stringify(copy));
	} catch {
		// Without room for the new copy, no copy is better than an old one.
		removeWishlistCopy();
	}
}

/** For the sign-out: the next customer of this phone must not see the list. */
export function removeWishlistCopy(): void {
	localStorage.removeItem(KEY);
}
