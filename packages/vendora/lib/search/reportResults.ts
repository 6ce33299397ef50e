import context from "ambientbox";
import { getAnalyticsCategory } from "../categories/analyticsCategory";
import AlgoliaSearchProducts from "./AlgoliaSearchProducts";
import type SearchProducts from "./SearchProducts";

interface Screen {
	analyticsScreenName?: string;
	analyticsList?: string;
}

/** So many products go into a report. */
const REPORTED = 10;

/** Tells the analysts what a list shows first. */
export function reportFirstPage(
	results: SearchProducts,
	{ analyticsScreenName, analyticsList }: Screen,
): void {
	const products = results.first(REPORTED);
	const report = (name: string, data: object) =>
		context.pubsub.trigger("analytics", name, analyticsScreenName, data);
	const category = results.getLastCategoryCode();
	if (category) {
		const listType = analyticsList ?? category;
		report("view_item_list", { listType, products });
		return;
	}
	const listType = "search_result";
	report("view_search_result", { listType, products });
	const text = getSearchedText(results);
	const resultNumber = results.getNumberOfHits();
	report("search_result_page", { text, resultNumber, listType, products });
}

/** Tells the analysts of every answer to a search, and of one that failed. */
export function reportSearch(results: SearchProducts): void {
	const code = results.getLastCategoryCode();
	if (!code) {
		const text = getSearchedText(results);
		context.pubsub.trigger("analytics", "search", { text });
		return;
	}
	const category = getAnalyticsCategory(code);
	const products = results.first(REPORTED);
	context.pubsub.trigger("analytics", "category_page", { category, products });
}

/** Tells the analysts which product of the results was opened. */
export function reportSelection(
	results: SearchProducts,
	product: object,
): void {
	const category = results.getLastCategoryCode();
	const name = category ? "select_category_content" : "select_search_content";
	const products = [product];
	context.pubsub.trigger("analytics", name, { products, category });
}

/** What the analysts call the screen that shows the results. */
export function getResultsName(results: SearchProducts): string {
	const category = results.getLastCategoryCode();
	return category ? getAnalyticsCategory(category) : "search";
}

function getSearchedText(results: SearchProducts): string | null | undefined {
	const isHosted = results instanceof AlgoliaSearchProducts;
	return isHosted ? results.getLastQuery() : results.getLastText();
}
