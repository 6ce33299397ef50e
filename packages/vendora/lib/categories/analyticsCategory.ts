import context from "ambientbox";
import { whenFetched } from "../core/records/whenFetched";
import type Categories from "./Categories";

declare module "ambientbox" {
	interface Collections {
		categories?: Categories;
		/** The same tree in English, for the names that the analysts know. */
		analyticsCategories?: Categories;
	}
}

/**
 * Calls back when the names for the analysts have come, or can't come now. A link can open a
 * page before that.
 */
export function whenCategoriesAreNamed(done: () => void): void {
	whenFetched(context.collections?.analyticsCategories, () => done());
}

/** The name of a category for the analysts: the name of the category above it, and then its own. */
export function getAnalyticsCategory(code?: string | number | null): string {
	const tree = context.collections?.analyticsCategories;
	const category = tree?.get(code ?? "");
	const name = category?.get("name");
	if (!tree || !category || !name) return "";
	const parent = category.isRootCategory()
		? undefined
		: tree.get(category.get("supercategories") ?? "");
	return [parent?.get("name"), name].filter(Boolean).join("/");
}
