import context from "ambientbox";
import { create } from "classbin";
import { Collection } from "modelbase";
import type Category from "../categories/Category";
import { l } from "../core/country/localizations";
import type BaseWishlistProduct from "./BaseWishlistProduct";
import { UNKNOWN_CATEGORY } from "./wishes";

/** Up to this number, products are shown one by one. */
const MOST_PRODUCTS = 10;

/**
 * Gives the rows of a list: the products when there are few, else their categories. Until the
 * shop's categories have come, it gives the products.
 */
export function groupWishes(
	wishes: readonly BaseWishlistProduct[],
	isGrouped = true,
): Collection<BaseWishlistProduct | Category> {
	const hasCategories = Boolean(context.collections.categories?.length);
	return isGrouped && hasCategories && wishes.length > MOST_PRODUCTS
		? create("Categories", countCategories(wishes))
		: new Collection([...wishes]);
}

/** Gives the categories of these products, each with the number of products in it. */
function countCategories(wishes: readonly BaseWishlistProduct[]): Category[] {
	const { categories } = context.collections;
	const groups = new Map<string, Category>();
	for (const wish of wishes) {
		const known = categories?.get(wish.getCategory() ?? "");
		const code = String(known?.id ?? UNKNOWN_CATEGORY);
		const name = known?.get("name") ?? l("WISHLIST->UNKNOWN_WISHLIST");
		const group = groups.get(code) ?? create("Category", { code, name });
		group.set("count", (group.get("count") ?? 0) + 1);
		groups.set(code, group);
	}
	return [...groups.values()];
}
