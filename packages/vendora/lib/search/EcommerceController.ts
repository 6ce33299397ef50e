/*
 * Opens the search page for a route and passes category routes on to another controller. The
 * search route picks a state, opens the page and then continues. The category route hands `next`
 * over, so continuing is left to that controller.
 */
import type { Context } from "ambientbox";
import { create, requireClass } from "classbin";
import type { State } from "paneworks";
import type { Continuation } from "routeworks";
import type { MainCategoriesPageOptions } from "../categories/views/MainCategoriesPage";
import type { SearchPageOptions } from "./views/SearchPage";

/** Opens the pages from which customers look for products. */
export default class EcommerceController {
	static openSearchMiddleware(
		{ tabs }: Context,
		options: SearchPageOptions,
		next: Continuation,
	): void {
		const state = options.state ?? tabs.getActiveState();
		EcommerceController.openSearchPage(state, options);
		// The page may still be on its way here, because no callback was passed to wait for it.
		next();
	}

	/** Calls back once the page has arrived. */
	static openSearchPage(
		state: State | undefined,
		options: SearchPageOptions = {},
		done: () => void = () => {},
	): void {
		// The caller's options come last, so they win over the defaults.
		const page = create("SearchPage", {
			state,
			viewstack: state?.get("viewstack"),
			navigation: state?.get("navigation"),
			swipeBack: false,
			animated: false,
			...options,
		});
		page.open(done);
	}

	static openCategoryMiddleware(
		context: Context,
		options: MainCategoriesPageOptions,
		next: Continuation,
	): void {
		const controller = requireClass("CategoriesController");
		controller.openCategoriesMiddleware(context, options, next);
	}
}
