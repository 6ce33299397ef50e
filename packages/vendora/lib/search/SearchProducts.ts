import {
	getCurrencyIso,
	isSalesPricePeriod,
} from "../core/country/countryRecord";
import { isCurvy } from "../core/device/curvy";
import { whereIncludes } from "../core/helpers/whereIncludes";
import CoreCollection, {
	type CollectionOptions,
	type FetchOptions,
	type Page,
	type PageData,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import { readProducts } from "../products/readProducts";
import type { Filters } from "./Algolia";
import type Facet from "./Facet";
import type { FacetSortAttributes } from "./FacetSort";
import FacetSorts from "./FacetSorts";
import Facets from "./Facets";
import SearchProduct, { type SearchSource } from "./SearchProduct";

/** The values of a search. Any others are sent unchanged. */
export interface SearchData extends PageData {
	text?: string;
	categoryCode?: string | null;
	/** The id of a sort order. */
	sort?: string | null;
	/** The language of the answer; by default the customer's. */
	lang?: string;
}

export interface SearchOptions extends Omit<FetchOptions, "data"> {
	data?: SearchData;
	/** Filters beside those of the facets, as "inSales:true:sizeFilter:42". */
	filters?: string;
}

interface SearchListOptions extends CollectionOptions {
	/** The category of a search that names none. */
	categoryCode?: string | null;
}

interface SearchAnswer {
	products?: Attributes[];
	pagination?: { totalResults?: number };
	facets?: { code: string }[];
	sorts?: FacetSortAttributes[];
}

export const DEFAULT_SORT = "topRated";
const PAGE_SIZE = 20;

/** The facets and sort orders that the app shows. Those for prices are others during the sales. */
const FACETS = [
	...["inSales", "macrocategory", "typefilter", "sizeFilter", "styleFilter"],
	...["occasionFilter", "materialFilter", "colorFilter", "lengthFilter"],
	...["sleeveLengthFilter", "coatSilhouetteFilter", "buttoningFilter"],
];
const PRICES = ["rangePriceFilter", "price-asc", "price-desc"];
const SALES_PRICES = [
	"saleRangePriceFilter",
	"price-asc-sale",
	"price-desc-sale",
];

/**
 * The products that the commerce back end finds for a text or in a category, with their
 * facets and sort orders.
 */
export default class SearchProducts extends CoreCollection<SearchProduct> {
	static readonly SEARCH_PRODUCTS_FACET_CURVY_NAME = "comfortableFacet";
	static readonly SEARCH_PRODUCTS_FACET_CURVY_VALUE = "COMFORTABLE";
	static readonly SEARCH_PRODUCTS_FACET_REGULAR_VALUE = "REGULAR";
	static readonly SEARCH_PRODUCTS_FACET_NONE_VALUE = "NONE";

	/** Adds the customer's size range to a query, and the products that suit every range. */
	static appendSolrCurvyParam(query: string): string {
		if (!query) return query;
		const range = isCurvy()
			? SearchProducts.SEARCH_PRODUCTS_FACET_CURVY_VALUE
			: SearchProducts.SEARCH_PRODUCTS_FACET_REGULAR_VALUE;
		const ranges = [
			...(env.CURVY_ENABLED ? [range] : []),
			SearchProducts.SEARCH_PRODUCTS_FACET_NONE_VALUE,
		];
		const name = SearchProducts.SEARCH_PRODUCTS_FACET_CURVY_NAME;
		const pairs = ranges.map((value) => `${name}:${value}`).join(":");
		return query.endsWith(":") ? query + pairs : `${query}:${pairs}`;
	}

	declare facets: Facets;
	declare sorts: FacetSorts;
	declare numberOfHits: number;
	/** The category and the text of the last search. */
	lastCategoryCode: string | null | undefined;
	lastText: string | undefined;
	/** The filters of the last search that no facet shows. */
	declare lastFilters: string | Filters | undefined;
	/** The number of searches that have started the list again. */
	#searches = 0;

	constructor(
		products?: SearchProduct[] | Attributes[],
		options: SearchListOptions = {},
	) {
		super(products, {
			...options,
			currentPageName: "currentPage",
			pageSizeName: "pageSize",
		});
		this.lastCategoryCode = options.categoryCode;
	}

	override get model() {
		return SearchProduct;
	}

	override onInit(): void {
		this.facets ??= new Facets();
		this.sorts ??= new FacetSorts();
		this.numberOfHits ??= 0;
	}

	get source(): SearchSource {
		return "solr";
	}

	override get contentNames(): string[] {
		return ["products", "pagination"];
	}

	override url(): string {
		return `${this.composeBaseURL()}/products/search`;
	}

	/**
	 * A further page gets the query of the first one, also when other filters have been
	 * selected since.
	 */
	override fetch(options: SearchOptions = {}): JQueryXHR {
		const { filters = this.lastFilters } = options;
		const data = options.loadMore
			? { ...options.data }
			: this.#createData(options.data, filters);
		this.lastCategoryCode = data.categoryCode;
		this.lastText = data.text;
		this.lastFilters = filters;
		const request = { network: "search", ...options, data };
		return super.fetch(this.keepOnFailure(request));
	}

	/**
	 * After a failed search, the list still has the products of the search before. This restores
	 * the values of that search, so that further pages belong to those products.
	 */
	keepOnFailure(options: FetchOptions, state?: Partial<this>): FetchOptions {
		if (options.loadMore) return options;
		const { previousFetchData, moreToLoad } = this;
		this.#searches += 1;
		const turn = this.#searches;
		return {
			...options,
			error: (list, failure, request) => {
				if (this.fetched && turn === this.#searches)
					Object.assign(this, { previousFetchData, moreToLoad, ...state });
				options.error?.call(options.context, list, failure, request);
			},
		};
	}

	override parse(answer?: Attributes, options: FetchOptions = {}) {
		super.parse(answer);
		const { pagination, ...lists }: SearchAnswer = answer ?? {};
		const products = readProducts(lists.products);
		this.numberOfHits = pagination?.totalResults ?? 0;
		if (options.loadMore) return products;
		const prices = isSalesPricePeriod() ? SALES_PRICES : PRICES;
		const code = [...FACETS, DEFAULT_SORT, ...prices];
		const facets = readRecords<{ code: string }>(lists.facets);
		const sorts = readRecords<FacetSortAttributes>(lists.sorts);
		this.facets.set(whereIncludes(facets, { code }), { parse: true });
		this.sorts.set(whereIncludes(sorts, { code }));
		if (typeof this.lastFilters === "string")
			this.lastFilters = omitShown(this.lastFilters, this.facets);
		return products;
	}

	/** A page with fewer products isn't the last one as long as the shop counts more. */
	protected override hasMoreBehind(receivedCount: number, page: Page): boolean {
		const isLast = receivedCount === 0 || page.end >= this.numberOfHits;
		return super.hasMoreBehind(receivedCount, page) || !isLast;
	}

	getNumberOfHits(): number {
		return this.numberOfHits;
	}

	getFacets(): Facets {
		return this.facets;
	}

	/** The sort orders. The hosted search gives the id of the selected one. */
	getSorts(): FacetSorts | string {
		return this.sorts;
	}

	getFilters(): Filters | Filters[] {
		return this.facets.getFilters();
	}

	getLastText(): string | undefined {
		return this.lastText;
	}

	getLastCategoryCode(): string | null | undefined {
		return this.lastCategoryCode;
	}

	isFiltered(skipSales = true): boolean {
		return this.facets.some(
			(facet) =>
				facet.getSelectedValues().length > 0 &&
				!(skipSales && facet.id === "inSales"),
		);
	}

	setFilters(filters: Filters | Filters[]): this {
		this.facets.setFilters(filters);
		return this;
	}

	/** Also removes the filters of a link that no facet shows. */
	clearFilters(): void {
		this.facets.clearFilters();
		if (typeof this.lastFilters === "string") this.lastFilters = "";
	}

	/** For example "abito rosso:topRated:colorFilter:red". */
	createQuery({ text, sort }: SearchData, withFilters = true): string {
		const pairs = this.facets.models.flatMap((facet) => {
			const code = toPresentCode(String(facet.id));
			return facet.getFilter().flatMap((value) => [code, value]);
		});
		return [text, sort ?? "", ...(withFilters ? pairs : [])].join(":");
	}

	/** An address that the app opens in place of the products. */
	getRedirectUrlFromSearch(): string | null {
		return null;
	}

	#createData(given: SearchData = {}, filters: unknown): SearchData {
		const data: SearchData = {
			sort: toPresentCode(
				this.sorts.getSelectedSort()?.get("code") ?? DEFAULT_SORT,
			),
			text: this.lastText ?? "",
			categoryCode: this.lastCategoryCode,
			currentPage: 0,
			pageSize: PAGE_SIZE,
			curr: getCurrencyIso(),
			...omitMissing(given),
		};
		data.text = data.text?.replaceAll(":", " ");
		const query = this.createQuery(data);
		data.query = SearchProducts.appendSolrCurvyParam(
			filters && typeof filters === "string" ? `${query}:${filters}` : query,
		);
		return omitMissing(data);
	}
}

/** When the sales begin or end, the price filter and the sort orders by price get other codes. */
function toPresentCode(code: string): string {
	const [codes, others] = isSalesPricePeriod()
		? [SALES_PRICES, PRICES]
		: [PRICES, SALES_PRICES];
	return codes[others.indexOf(code)] ?? code;
}

/**
 * Drops those filters of a link that the facets show as selected: the customer can deselect
 * them.
 */
function omitShown(filters: string, facets: Facets): string {
	const pairs = filters.match(/[^:]+:?[^:]*/g) ?? [];
	return pairs
		.filter((pair) => {
			const [name = "", value = ""] = pair.split(":");
			const facet: Facet | undefined = facets.get(name);
			const isPicked = facet?.getValues().get(value)?.get("selected");
			return !(isPicked && facet?.isShown());
		})
		.join(":");
}

function omitMissing(data: SearchData): SearchData {
	const isThere = ([, value]: [string, unknown]) => (value ?? null) !== null;
	return Object.fromEntries(Object.entries(data).filter(isThere));
}
