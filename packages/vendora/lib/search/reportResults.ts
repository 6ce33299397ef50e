/*
 * Sends analytics events about a product list through the context's pubsub. The list's last
 * category code decides the kind of event: with a code it is a category event, without one a
 * search event. Reports of the first page and of a category search go through
 * whenCategoriesAreNamed, while the others are sent directly.
 */
import context from "ambientbox";
import {
	getAnalyticsCategory,
	whenCategoriesAreNamed,
} from "../categories/analyticsCategory";
import AlgoliaSearchProducts from "./AlgoliaSearchProducts";
import type SearchProduct from "./SearchProduct";
import type SearchProducts from "./SearchProducts";

interface Screen {
	analyticsScreenName?: string;
	/**
	 * Comes before the category's name as the list type; a search without a category ignores it.
	 */
	analyticsList?: string;
}

/** The number of products in a report. */
const REPORTED = 10;

/** Reports the first products of a list to the analysts. */
export function reportFirstPage(results: SearchProducts, screen: Screen): void {
	// The list is read only in the callback, so the report holds what the list contains by then.
	whenCategoriesAreNamed(() => reportProducts(results, screen));
}

function reportProducts(
	results: SearchProducts,
	{ analyticsScreenName, analyticsList }: Screen,
): void {
	const products = results.first(REPORTED);
	const { pubsub } = context;
	const screen = analyticsScreenName;
	const category = results.getLastCategoryCode();
	if (category) {
		const listType = analyticsList || getResultsName(results) || category;
		const report = { listType, products };
		pubsub.trigger("analytics", "view_item_list", screen, report);
		return;
	}
	// Without a category two events go out, the second repeating the first one's report with the
	// text and the number of hits added.
	const listType = "search_result";
	const report = { listType, products };
	pubsub.trigger("analytics", "view_search_result", screen, report);
	const text = getSearchedText(results);
	const resultNumber = results.getNumberOfHits();
	const answer = { text, resultNumber, ...report };
	pubsub.trigger("analytics", "search_result_page", screen, answer);
}

/** Reports a search to the analysts, also one that failed. */
export function reportSearch(results: SearchProducts): void {
	const code = results.getLastCategoryCode();
	if (!code) {
		const text = getSearchedText(results);
		context.pubsub.trigger("analytics", "search", { text });
		return;
	}
	// Code and products are read before the callback, so a later search in the same list doesn't
	// replace them in this report.
	const products = results.first(REPORTED);
	whenCategoriesAreNamed(() => {
		const report = { category: getAnalyticsCategory(code), products };
		context.pubsub.trigger("analytics", "category_page", report);
	});
}

/** Tells the analysts which product of the results was opened. */
export function reportSelection(
	results: SearchProducts,
	product: SearchProduct,
): void {
	const { pubsub } = context;
	const products = [product];
	const category = results.getLastCategoryCode();
	if (category) {
		const report = { products, category };
		pubsub.trigger("analytics", "select_category_content", report);
	} else pubsub.trigger("analytics", "select_search_content", { products });
}

/** What the analysts call the screen that shows the results. */
export function getResultsName(results: SearchProducts): string {
	const category = results.getLastCategoryCode();
	return category ? getAnalyticsCategory(category) : "search";
}

function getSearchedText(results: SearchProducts): string | null | undefined {
	// The class decides, because the hosted list gives its text through another method.
	const isHosted = results instanceof AlgoliaSearchProducts;
	return isHosted ? results.getLastQuery() : results.getLastText();
}
