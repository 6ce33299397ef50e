import context from "ambientbox";
import type Category from "./Category";

/** Gives the category of a code, if there is one. As long as the tree is being loaded, it waits. */
export function findCategory(
	code: string,
	done: (category?: Category) => void,
): void {
	const { categories } = context.collections;
	const answer = () => done(categories?.get(code));
	if (!categories?.fetching) {
		answer();
		return;
	}
	const settle = () => {
		categories.off("sync error", settle);
		answer();
	};
	categories.on("sync error", settle);
}
