import context from "ambientbox";
import { whenFetched } from "../core/records/whenFetched";
import type Category from "./Category";

/** Gives the category of a code, if there is one. As long as the tree is being loaded, it waits. */
export function findCategory(
	code: string,
	done: (category?: Category) => void,
): void {
	const { categories } = context.collections;
	whenFetched(categories, () => done(categories?.get(code)));
}
