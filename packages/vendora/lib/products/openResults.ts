import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { State } from "paneworks";
import { currentCountryIsItaly } from "../core/country/countries";
import { l } from "../core/country/localizations";
import { cover } from "../core/requests/covered";
import { whenPagesAreThere } from "../core/views/whenPagesAreThere";
import type SearchProducts from "../search/SearchProducts";
import type { SearchData } from "../search/SearchProducts";
import type { ProductsPageOptions } from "../search/views/ProductsPage";
import { openProduct } from "./openProduct";

/** The name of the search request. A page cancels the request by this name when the customer leaves. */
export const SEARCH = "products:search";

/** The latest quick search. The results of earlier ones are ignored. */
let lastSearch: SearchProducts | undefined;

/**
 * Searches for a typed text. Then it opens the list of the products found, or the product if
 * there is only one, or the address that the search gives in place of products.
 */
export function searchQuickly(
	query: string | SearchData,
	state = context.tabs.getActiveState(),
): void {
	const data = typeof query === "string" ? { text: query, query } : query;
	const title = String(data.query || l("SEARCH->DEFAULT_TITLE")).toLowerCase();
	const isHosted = context.countrySettings.isAlgoliaEnabled();
	const collection = isHosted
		? create("AlgoliaSearchProducts")
		: create("SearchProducts");
	const uncover = cover();
	const page = findPageInFront();
	const show = () => {
		uncover();
		// A link from outside can have opened another page meanwhile.
		const isAwaited = lastSearch === collection && page === findPageInFront();
		if (isAwaited) showOutcome(collection, title, state);
	};
	lastSearch = collection;
	collection.fetch({
		network: SEARCH,
		data: isHosted ? { query: data.query } : data,
		success: show,
		error: show,
	});
}

interface ResultsOptions {
	data?: SearchData & { title?: string };
	/** More filters, as "inSales:true:sizeFilter:42". */
	filters?: string;
}

/** Opens a page with the results of a search over the gateway. They come while the page moves in. */
export function pushResults(
	state: State | undefined,
	{ data = {}, filters }: ResultsOptions,
	onFail?: (failure: unknown) => void,
): void {
	const collection = create("SearchProducts");
	collection.fetch({
		network: SEARCH,
		data,
		filters,
		error: (_collection, failure) => onFail?.(failure),
	});
	const title = data.title || data.text || "";
	pushPage({ state, collection, title, algoliaSearch: false });
}

/** Reads category, filters and order from the query of a link. */
export function readSearch(query: string | null | undefined) {
	const values = new URLSearchParams(query ?? "");
	const get = (name: string) => values.get(name) ?? undefined;
	const getNumber = (name: string) => Number(values.get(name)) || undefined;
	return {
		category: get("category"),
		filters: get("filters"),
		data: {
			sort: get("sort"),
			currentPage: getNumber("currentPage"),
			pageSize: getNumber("pageSize"),
			lang: get("lang"),
			curr: get("curr"),
		},
	};
}

function findPageInFront() {
	const state = context.tabs?.getActiveState();
	return state?.get("viewstack")?.getViewActive();
}

function showOutcome(
	collection: SearchProducts,
	title: string,
	state: State | undefined,
): void {
	const address = collection.getRedirectUrlFromSearch();
	const [product, ...others] = collection.models;
	if (address) window.handleOpenURL?.(address);
	else if (!product || others.length > 0)
		pushPage({ state, collection, title });
	else if (product.isGiftCard() && currentCountryIsItaly())
		requireClass("GiftCardController").openGiftCardBuyPage(state);
	else openProduct(product.id);
}

function pushPage(options: ProductsPageOptions): void {
	whenPagesAreThere(() => {
		const page = create("ProductsPage", {
			saveSearch: false,
			swipeBack: true,
			...options,
		});
		page.open();
	});
}
