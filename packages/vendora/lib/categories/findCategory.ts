import context from "ambientbox";
import { getLanguage } from "../core/country/languages";
import { whenFetched } from "../core/records/whenFetched";
import type Category from "./Category";

/** Gives the category of a code, if there is one. It waits for the tree, and asks again for one that didn't come. */
export function findCategory(
	code: string,
	done: (category?: Category) => void,
): void {
	const { collections, pubsub } = context;
	const { categories } = collections;
	if (categories && !categories.fetched && !categories.fetching)
		categories.load(getLanguage(), {
			network: "categories",
			error: (_tree, failure) => pubsub.trigger("error", failure),
		});
	whenFetched(categories, () => done(categories?.get(code)));
}
