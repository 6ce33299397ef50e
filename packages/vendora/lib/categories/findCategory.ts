import context from "ambientbox";
import { whenFetched } from "../core/records/whenFetched";
import { cover } from "../core/requests/covered";
import type Category from "./Category";

type Done = (category: Category | undefined, failure?: unknown) => void;

/**
 * Finds the category of a code. It waits for the tree, and gives the failure when the tree
 * doesn't come. The app is covered meanwhile: otherwise the customer could open another page,
 * and the page of the category would then open above that.
 */
export function findCategory(code: string, done: Done): void {
	const { categories } = context.collections;
	const uncover = cover(categories?.fetched === false);
	whenFetched(categories, (failure) => {
		uncover();
		done(categories?.get(code), failure);
	});
}
