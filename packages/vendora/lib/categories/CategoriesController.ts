/*
 * Puts two trees of categories into `context.collections` at the boot, one in the customer's
 * language and one in English for the analysts, and fills them when the app is idle. The page
 * opens on the first of them, whether or not its records have come yet.
 */
import context, { type Context } from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import type { Continuation, Middleware } from "routeworks";
import { getLanguage } from "../core/country/languages";
import Performance from "../core/performance/Performance";
import { fetchWhenIdle } from "../core/records/fetchWhenIdle";
import type { MainCategoriesPageOptions } from "./views/MainCategoriesPage";

/**
 * Loads the tree of categories, and opens the page that leads into it. The shop works
 * without the tree, too.
 */
export default class CategoriesController {
	/** The boot step that asks for the tree. The start doesn't wait for it. */
	static fetchCategoriesMiddleware: Middleware = ({ collections }, next) => {
		// A second run of the step keeps the trees that are there, with whatever has been loaded
		// into them.
		if (!collections.categories) {
			const categories = create("Categories");
			const analyticsCategories = create("Categories");
			// The empty collections are shared before their requests start, so that other code can
			// already listen to them or wait for them.
			Object.assign(collections, { categories, analyticsCategories });
			fetchWhenIdle(categories, () => {
				const end = Performance.measure("fetch categories");
				// The measurement ends on failure as well as on success.
				const options = { network: "categories", success: end, error: end };
				categories.load(getLanguage(), options);
			});
			fetchWhenIdle(analyticsCategories, () =>
				analyticsCategories.load("en", { network: "analyticsCategories" }),
			);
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
		// The caller's options come last and so replace these defaults.
		const page = create("MainCategoriesPage", {
			state,
			swipeBack: false,
			animated: false,
			collection: context.collections.categories,
			...options,
		});
		// Without a state or its view stack no page opens, but the caller still goes on.
		state?.get("viewstack")?.pushView(page);
		done();
	}
}
