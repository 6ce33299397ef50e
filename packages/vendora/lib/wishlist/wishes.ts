import context from "ambientbox";
import type { Collection } from "modelbase";
import type BaseWishlistProduct from "./BaseWishlistProduct";

/** The code for products whose category is missing in the shop's tree. */
export const UNKNOWN_CATEGORY = "unknown";

/** Orders products by category, and within a category the latest first. */
export function compareWishes(
	a: BaseWishlistProduct,
	b: BaseWishlistProduct,
): number {
	const difference = numberOf(a) - numberOf(b);
	return difference || timeOf(b) - timeOf(a) || 0;
}

/** Gives the saved products of one category, or with `UNKNOWN_CATEGORY` those without one. */
export function findWishes<Wish extends BaseWishlistProduct>(
	{ models }: Collection<Wish>,
	categoryId: string,
): Wish[] {
	return models.filter((wish) => isInCategory(wish, categoryId));
}

export function isInCategory(
	wish: BaseWishlistProduct,
	categoryId: string,
): boolean {
	const category = wish.getCategory() ?? "";
	return categoryId === UNKNOWN_CATEGORY
		? !context.collections.categories?.get(category)
		: String(category) === categoryId;
}

function numberOf(wish: BaseWishlistProduct): number {
	return Number.parseInt(wish.getCategory() ?? "", 10);
}

function timeOf(wish: BaseWishlistProduct): number {
	return new Date(wish.get("created") ?? "").getTime();
}
