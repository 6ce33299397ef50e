import context, { type Context } from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import type { Continuation, Middleware } from "routeworks";
import { getLanguage } from "../core/country/languages";
import Performance from "../core/performance/Performance";
import type Categories from "./Categories";
import type { MainCategoriesPageOptions } from "./views/MainCategoriesPage";

/** Loads the tree of categories, and opens the page that leads into it. */
export default class CategoriesController {
	/** The boot step that asks for the tree, which comes while the app goes on. */
	static fetchCategoriesMiddleware: Middleware = ({ collections }, next) => {
		if (!collections.categories) {
			const end = Performance.measure("fetch categories");
			collections.categories = fetchTree("categories", getLanguage(), end);
			collections.analyticsCategories = fetchTree("analyticsCategories", "en");
		}
		next();
	};

	static openCategoriesMiddleware(
		{ tabs }: Context,
		options: MainCategoriesPageOptions,
		next: Continuation,
	): void {
		const state = options.state ?? tabs.getActiveState();
		CategoriesController.openCategoriesPage(state, options, next);
	}

	static openCategoriesPage(
		state: State | undefined,
		options: MainCategoriesPageOptions = {},
		done: () => void = () => {},
	): void {
		const page = create("MainCategoriesPage", {
			state,
			swipeBack: false,
			animated: false,
			collection: context.collections.categories,
			...options,
		});
		state?.get("viewstack")?.pushView(page);
		done();
	}
}

/** A tree that can't be loaded stays empty: the shop works without it. */
function fetchTree(
	label: string,
	language: string,
	done?: () => void,
): Categories {
	const tree = create("Categories");
	tree.fetch({
		network: label,
		reset: true,
		params: { loc: language },
		success: done,
		error: done,
	});
	return tree;
}
