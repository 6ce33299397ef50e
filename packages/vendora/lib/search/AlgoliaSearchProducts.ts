import context from "ambientbox";
import { $, readAnswer } from "modelbase";
import type { Abortable } from "netloom";
import { l } from "../core/country/localizations";
import { isCurvy } from "../core/device/curvy";
import CoreCollection, {
	type FetchOptions,
	type PageData,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import { CANCELLED, type Failure } from "../core/requests/failures";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { parseUrl } from "../core/requests/urls";
import type { Filters } from "./Algolia";
import AlgoliaFacets from "./AlgoliaFacets";
import type { SearchQuery } from "./client/SearchClient";
import type { Hit } from "./hits";
import { collectFacets, type FacetedResult } from "./hostedFacets";
import { createQueries, type NumericFilters } from "./hostedQueries";
import type SearchProduct from "./SearchProduct";
import type { SearchSource } from "./SearchProduct";
import SearchProducts from "./SearchProducts";

/**
 * The values of a search. A value that is left out stays as it was in the last search, but the
 * page is 0 again.
 */
interface HostedData extends PageData {
	query?: string | null;
	filters?: Filters;
	/** Filters that always apply. The customer doesn't see them as selected. */
	fixedFilters?: Filters | null;
	numericFilters?: NumericFilters | null;
	sort?: string | null;
	analyticsTags?: unknown;
	ruleContexts?: unknown;
	facets?: string[];
}

interface HostedOptions extends Omit<FetchOptions, "data"> {
	data?: HostedData;
}

interface HostedListOptions {
	query?: string | null;
	filters?: Filters;
	fixedFilters?: Filters;
	numericFilters?: NumericFilters;
	sort?: string;
	defaultsAnalyticsTags?: string[];
	defaultsRuleContexts?: string[];
	categoryCode?: string | null;
}

interface HostedResult extends FacetedResult {
	hits?: Partial<Hit>[];
	nbHits?: number;
	index?: string;
	queryID?: string;
	userData?: Attributes[];
}

interface HostedAnswer {
	results?: HostedResult[];
}

const PAGE_SIZE = 20;

/** The products that the hosted search finds for a text. */
export default class AlgoliaSearchProducts extends SearchProducts {
	static readonly SORT_RELEVANCE = "relevance";
	static readonly SORT_PRICE_ASC = "price_asc";
	static readonly SORT_PRICE_DESC = "price_desc";

	/** The sort orders, with their names. */
	static getAvailableSorts(): Record<string, string> {
		return {
			[AlgoliaSearchProducts.SORT_RELEVANCE]: l(
				"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_RELEVANCE",
			),
			[AlgoliaSearchProducts.SORT_PRICE_ASC]: l(
				"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_PRICE_ASC",
			),
			[AlgoliaSearchProducts.SORT_PRICE_DESC]: l(
				"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_PRICE_DESC",
			),
		};
	}

	declare facets: AlgoliaFacets;
	/** Data that the rules of the service have added to the last answer. */
	declare userData: Attributes[];
	lastQuery: string | null;
	override lastFilters: Filters;
	lastFixedFilters: Filters;
	lastNumericFilters: NumericFilters;
	lastSort: string;
	lastAnalyticsTags: string[] = [];
	lastRuleContexts: string[] = [];
	defaultsAnalyticsTags: string[] | undefined;
	defaultsRuleContexts: string[] | undefined;

	constructor(
		products?: SearchProduct[] | Attributes[],
		options: HostedListOptions = {},
	) {
		super(products, { ...options });
		this.lastQuery = options.query ?? null;
		this.lastFilters = options.filters ?? {};
		this.lastFixedFilters = options.fixedFilters ?? {};
		this.lastNumericFilters = options.numericFilters ?? [];
		this.lastSort = options.sort ?? AlgoliaSearchProducts.SORT_RELEVANCE;
		this.defaultsAnalyticsTags = options.defaultsAnalyticsTags;
		this.defaultsRuleContexts = options.defaultsRuleContexts;
	}

	override onInit(): void {
		this.facets ??= new AlgoliaFacets();
		this.userData ??= [];
		super.onInit();
	}

	override get source(): SearchSource {
		return "algolia";
	}

	override url(): string {
		return "";
	}

	/** Forgets the last search, unless an answer fills the list. */
	override reset(
		products?: (SearchProduct | Attributes)[],
		options: { parse?: boolean; silent?: boolean } = {},
	): SearchProduct[] {
		if (this.facets && !options.parse) {
			this.lastQuery = null;
			this.lastFixedFilters = {};
			this.lastNumericFilters = [];
			this.lastSort = AlgoliaSearchProducts.SORT_RELEVANCE;
			this.numberOfHits = 0;
			this.lastAnalyticsTags = [];
			this.resetFilters(options);
		}
		return super.reset(products, options);
	}

	/** Skips the parent's `fetch`, which writes queries for the commerce back end. */
	override fetch(options: HostedOptions = {}): JQueryXHR {
		const { lastQuery, lastFilters, lastSort } = this;
		const state = { lastQuery, lastFilters, lastSort } as Partial<this>;
		const data = { pageSize: PAGE_SIZE, ...options.data };
		const request = this.keepOnFailure(
			{ ...options, data } as FetchOptions,
			state,
		);
		return CoreCollection.prototype.fetch.call(this, request);
	}

	/**
	 * Sends every request to the hosted search. After a new search has failed, there are no further
	 * pages to load.
	 */
	override sync(
		_method: SyncMethod,
		_list: this,
		options: SyncOptions & HostedOptions = {},
	): JQueryXHR {
		const { data = {}, loadMore = false, network } = options;
		this.#remember(data, options);
		const search = startSearch(createQueries(this.#describe(data), loadMore));
		if (network) context.network.add(network, search, { owner: this });
		this.trigger("request", this, search, options);
		search
			.done((answer) => options.success?.(answer))
			.fail((error) => {
				if (!loadMore) this.moreToLoad = false;
				options.error?.(error);
			});
		return search as unknown as JQueryXHR;
	}

	override parse(answer?: Attributes, options: FetchOptions = {}) {
		this.onInit();
		const { results = [] }: HostedAnswer = answer ?? {};
		const [first = {}] = results;
		const { index, queryID } = first;
		const hits = readRecords<Partial<Hit>>(first.hits).filter(
			({ objectID }) => objectID,
		);
		if (!options.loadMore) {
			const counts = collectFacets(results, this.lastFilters);
			this.facets.set(this.facets.parse(counts), { parse: true });
			// Drops filters that were selected but not applied.
			this.facets.setFilters(this.lastFilters, { silent: true });
			this.userData = results.flatMap(({ userData }) => userData ?? []);
			this.numberOfHits = first.nbHits ?? 0;
		}
		return hits.map((hit, place) => ({
			...hit,
			code: hit.objectID,
			algoliaIndexUsed: index,
			algoliaQueryID: queryID,
			algoliaIndexByQueryID: place + 1,
		}));
	}

	/** The value that the rules of the service have for a name. The last rule wins. */
	getUserDataReturned(name: string): unknown {
		return this.userData.findLast((record) => record[name])?.[name];
	}

	/** Adds the time to the address, so that no cache answers. */
	override getRedirectUrlFromSearch(): string | null {
		const url = parseUrl(this.getUserDataReturned("redirect"));
		if (!url) return null;
		url.searchParams.set("_", String(Math.floor(Date.now() / 1000)));
		return url.href;
	}

	override getFacets(): AlgoliaFacets {
		return this.facets;
	}

	resetFilters(options?: { silent?: boolean }): this {
		return this.setFilters({}, options);
	}

	getQueryAndFilters() {
		return {
			query: this.lastQuery,
			filters: this.lastFilters,
			fixedFilters: this.lastFixedFilters,
			sort: this.lastSort,
		};
	}

	getLastQuery(): string | null {
		return this.lastQuery;
	}

	getLastFilters(): Filters {
		return this.lastFilters;
	}

	getLastFixedFilters(): Filters {
		return this.lastFixedFilters;
	}

	getLastSort(): string {
		return this.lastSort;
	}

	/** The id of the selected sort order. */
	override getSorts(): string {
		return this.sorts.getSelectedSort()?.get("code") ?? this.lastSort;
	}

	getLastCategoryId(): unknown {
		return this.lastFixedFilters["categories.id"]?.[0] ?? null;
	}

	override getFilters(): Filters {
		return this.facets.getFilters();
	}

	override setFilters(filters: Filters, options?: { silent?: boolean }): this {
		this.lastFilters = { ...filters };
		const all = { ...filters, ...this.lastFixedFilters };
		this.facets.setFilters(all, options);
		return this;
	}

	/** A range of prices that leaves no product out doesn't count as a filter. */
	override isFiltered(): boolean {
		return Object.entries(this.lastFilters).some(([name, [value]]) => {
			const { min = Infinity, max = -Infinity } =
				this.facets.get(name)?.attributes ?? {};
			return !Array.isArray(value) || value[0] > min || value[1] < max;
		});
	}

	/** The copy shares the facets, and has no products yet. */
	override clone(): this {
		const { lastNumericFilters: numericFilters, facets } = this;
		const options = { ...this.getQueryAndFilters(), numericFilters };
		const copy = new AlgoliaSearchProducts(undefined, options);
		return Object.assign(copy, { facets }) as this;
	}

	/** Notes the values of a search. A new text starts without the filters of the text before. */
	#remember(data: HostedData, options: HostedOptions): void {
		const { query = this.lastQuery, fixedFilters = this.lastFixedFilters } =
			data;
		this.lastSort = data.sort ?? this.lastSort;
		if ((query ?? "") !== this.lastQuery) this.resetFilters(options);
		this.lastQuery = query ?? "";
		if (data.filters) this.lastFilters = data.filters;
		this.lastFixedFilters = {
			size_type: [isCurvy() ? "curvy" : "regular", "NONE"],
			...fixedFilters,
		};
		if (data.numericFilters !== undefined)
			this.lastNumericFilters = data.numericFilters ?? [];
		this.lastAnalyticsTags = unite(
			data.analyticsTags ?? this.lastAnalyticsTags,
			this.defaultsAnalyticsTags,
			env.ALGOLIA_ANALYTICS_TAGS_DEFAULTS,
		);
		this.lastRuleContexts = unite(
			data.ruleContexts ?? this.lastRuleContexts,
			this.defaultsRuleContexts,
			env.ALGOLIA_RULE_CONTEXTS_DEFAULTS,
		);
	}

	#describe({
		currentPage = 0,
		pageSize = PAGE_SIZE,
		facets = ["*"],
	}: HostedData) {
		return {
			query: this.lastQuery ?? "",
			sort: this.lastSort,
			filters: this.lastFilters,
			fixedFilters: this.lastFixedFilters,
			numericFilters: this.lastNumericFilters,
			analyticsTags: this.lastAnalyticsTags,
			ruleContexts: this.lastRuleContexts,
			page: currentPage,
			pageSize,
			facets,
		};
	}
}

type Search = JQuery.Promise<HostedAnswer | undefined> & Abortable;

function startSearch(queries: SearchQuery[]): Search {
	const outcome = $.Deferred<HostedAnswer | undefined>();
	const abort = () => void outcome.reject(CANCELLED);
	context.algolia.getClient().search<Partial<Hit>>(queries, (error, answer) => {
		if (error) outcome.reject(toFailure(error));
		else outcome.resolve(readAnswer(answer as HostedAnswer));
	});
	return outcome.promise({ abort });
}

/**
 * Leaves out the client's own message, which is for developers. The customer reads the same
 * as after any other failed request.
 */
function toFailure(error: unknown): Failure {
	const { status = 0 }: Failure = Object(error);
	return { status, statusText: "error" };
}

/** Joins lists without duplicates. A value that is no list is left out. */
function unite(...lists: unknown[]): string[] {
	return [
		...new Set(lists.flatMap((list) => (Array.isArray(list) ? list : []))),
	];
}
