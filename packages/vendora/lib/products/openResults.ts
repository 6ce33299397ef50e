import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { State } from "paneworks";
import { currentCountryIsItaly } from "../core/country/countries";
import { l } from "../core/country/localizations";
import { whenPagesAreThere } from "../core/views/whenPagesAreThere";
import type SearchProducts from "../search/SearchProducts";
import type { SearchData } from "../search/SearchProducts";
import type { ProductsPageOptions } from "../search/views/ProductsPage";
import { openProduct } from "./openProduct";

/** A page that is left breaks off its own request under this name. */
const SEARCH = "products:search";

/** The quick search whose outcome counts: the last one. */
let lastSearch: SearchProducts | undefined;

/** Searches for what somebody typed, and shows what comes of it: products, the only one, or another address. */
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
	const { loadingScreen } = context;
	const show = () => {
		loadingScreen?.hide();
		if (lastSearch === collection) showOutcome(collection, title, state);
	};
	lastSearch = collection;
	loadingScreen?.show();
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

/** Shows the results of a search over the gateway, which come while the page arrives. */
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

/** What the address of a link asks for. */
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
		options.state?.get("viewstack")?.pushView(page, { animated: true });
	});
}
