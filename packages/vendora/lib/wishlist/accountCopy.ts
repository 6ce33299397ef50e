import context from "ambientbox";
import { firstImages } from "./describeWish";
import type { WishAttributes } from "./WishAttributes";
import type Wishlist from "./Wishlist";

interface Copy {
	/** Whose it is, and in which country. */
	place: string;
	wishes: WishAttributes[];
}

const KEY = "Wishlist";

/** Shows what the account had when the app last knew, until the live database has answered. */
export function recallAccount(wishlist: Wishlist): void {
	if (wishlist.length > 0) return;
	try {
		const copy: Copy | null = JSON.parse(localStorage.getItem(KEY) ?? "null");
		if (copy?.place === wishlist.url()) wishlist.add(copy.wishes);
	} catch {
		forgetAccount();
	}
}

export function rememberAccount(wishlist: Wishlist): void {
	if (!context.auth.isLoggedIn()) return;
	const wishes = wishlist.models.map(({ attributes }) => {
		return { ...attributes, images: firstImages(attributes.images) };
	});
	const copy: Copy = { place: wishlist.url(), wishes };
	try {
		localStorage.setItem(KEY, JSON.stringify(copy));
	} catch {
		// A device without room does without it, but not with an old one.
		forgetAccount();
	}
}

/** Nobody who uses the phone next sees it. */
export function forgetAccount(): void {
	localStorage.removeItem(KEY);
}
