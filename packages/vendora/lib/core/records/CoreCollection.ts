import { type Backbone, Collection, type Model } from "modelbase";
import { type Optional, readOptional } from "../helpers/readOptional";
import { CANCELLED } from "../requests/failures";
import hybrisSync, {
	type SyncMethod,
	type SyncOptions,
} from "../requests/hybrisSync";
import { getBaseUrl } from "../requests/urls";
import type CoreModel from "./CoreModel";
import type { Attributes } from "./CoreModel";

/** The page of a list that is asked for, and other values of the query. */
export interface PageData {
	currentPage?: number;
	pageSize?: number;
	[name: string]: unknown;
}

/** The place of a page in the shop's list. */
export interface Page {
	pageSize: number;
	/** The number of items up to the end of the page. */
	end: number;
}

export interface CollectionOptions {
	/**
	 * What the shop calls `currentPage` and `pageSize` in the query, if it has other names for
	 * them.
	 */
	currentPageName?: string | null;
	pageSizeName?: string | null;
	[option: string]: unknown;
}

export interface FetchOptions
	extends Omit<Backbone.CollectionFetchOptions, "data"> {
	data?: PageData;
	/** Whether the answer is a further page, which is added to the list. */
	loadMore?: boolean;
	/** The size of the page. */
	limit?: number;
	offset?: number;
}

type LoadMoreCallback = (
	error: unknown,
	moreToLoad?: boolean,
	added?: number,
	previousCount?: number,
) => void;

const PAGE_SIZE = 20;

let count = 0;

/** The base of every list that the shop keeps. */
export default class CoreCollection<
	T extends Model = CoreModel,
> extends Collection<T> {
	cid = `c${++count}`;
	options: CollectionOptions;
	refs = null;
	fetching = false;
	fetched = false;
	/** Whether the shop may have more items. */
	moreToLoad = false;
	/** The `data` of the last fetch, before its names were changed for the shop. */
	previousFetchData: PageData = {};
	/**
	 * Fetches that read the list from its start are numbered. These are the number of the last such
	 * fetch, and the number of the one whose answer the list shows.
	 */
	#lastFetch = 0;
	#shownFetch = 0;
	/** The number of items of the shop's list that the loaded pages cover. */
	#loadedCount = 0;

	constructor(models?: T[] | Attributes[], options: CollectionOptions = {}) {
		super(models, options);
		this.options = { currentPageName: null, pageSizeName: null, ...options };
		this.onInit();
	}

	/** Makes the records that belong to the list. Called by the constructor and for every answer. */
	onInit(): void {}

	/**
	 * The names of the lists that an answer to `fetch` can have. An answer without any of them,
	 * such as {}, is a failure and changes nothing. Only name lists that a shop never has empty: by
	 * default every answer is accepted, and a list that it lacks is an empty one.
	 */
	get contentNames(): string[] | undefined {
		return undefined;
	}

	/** Where the addresses of the brand's lists in this country begin. */
	composeBaseURL(): string {
		return getBaseUrl();
	}

	override fetch(options: FetchOptions = {}): JQueryXHR {
		const { data = {}, loadMore = false } = options;
		if (!loadMore) {
			this.moreToLoad = true;
			this.#lastFetch += 1;
		}
		this.previousFetchData = { ...data };
		this.fetching = true;
		const request = { parse: true, ...options, data: this.#toQuery(data) };
		return this.sync("read", this, this.#follow(request, data));
	}

	/**
	 * Loads the next page, adds it to the list, and tells `done` whether there may be more. If the
	 * shop has sorted its list in another way in the meantime, the list already has some items of
	 * the page.
	 */
	loadMore(...args: Optional<FetchOptions, LoadMoreCallback>): void {
		const [options = {}, done] = readOptional(args);
		if (!this.moreToLoad) {
			setTimeout(() => done(null, false, 0));
			return;
		}
		// The list is being read again from the start: its first page must come first.
		if (this.fetching && this.#shownFetch < this.#lastFetch) {
			setTimeout(() => done(null, true, 0));
			return;
		}
		const { length: count, previousFetchData } = this;
		const data = { ...previousFetchData, ...options.data };
		const pageSize = options.limit ?? data.pageSize ?? PAGE_SIZE;
		const currentPage =
			count > 0 ? Math.floor(this.#loadedCount / pageSize) : 0;
		this.fetch({
			...options,
			data: { ...data, currentPage, pageSize },
			offset: count,
			remove: false,
			add: count > 0,
			reset: count === 0,
			loadMore: true,
			success: () => done(null, this.moreToLoad, this.length - count, count),
			error: (_list, failure) => done(failure),
		});
	}

	override sync(
		method: SyncMethod,
		list: this,
		options: SyncOptions = {},
	): JQueryXHR {
		return hybrisSync(super.sync.bind(this), method, list, options);
	}

	override parse(answer: unknown, _options?: unknown): unknown {
		this.onInit();
		return answer;
	}

	/** Whether the shop may have more items, after a page with `receivedCount` items. */
	protected hasMoreBehind(receivedCount: number, { pageSize }: Page): boolean {
		return receivedCount >= pageSize;
	}

	/**
	 * Replaces the library's own handlers, which put every answer into the list. The handlers made
	 * here ignore the answer to a fetch when a later fetch was answered before it. The failure of
	 * an earlier fetch raises no event, and only reaches its caller.
	 */
	#follow(request: FetchOptions, page: PageData): SyncOptions {
		const { success, error, context, loadMore, reset } = request;
		const turn = this.#lastFetch;
		const end = () => {
			if (turn === this.#lastFetch) this.fetching = false;
		};
		return {
			...request,
			success: (answer) => {
				if (loadMore && turn < this.#lastFetch) {
					error?.call(context, this, CANCELLED, request);
					return;
				}
				const isOvertaken = turn < this.#shownFetch;
				if (!isOvertaken) {
					this.#shownFetch = turn;
					const items = (answer ?? []) as Attributes[];
					const received = this[reset ? "reset" : "set"](items, request);
					this.#measure(received?.length ?? 0, page);
				}
				this.fetched = true;
				end();
				success?.call(context, this, answer, request);
				if (!isOvertaken) this.trigger("sync", this, answer, request);
			},
			error: (failure) => {
				end();
				error?.call(context, this, failure, request);
				if (turn === this.#lastFetch)
					this.trigger("error", this, failure, request);
			},
		};
	}

	/** Notes how far the list reaches, and with a page size also whether there may be more. */
	#measure(
		receivedCount: number,
		{ currentPage = 0, pageSize }: PageData,
	): void {
		this.#loadedCount = pageSize ? (currentPage + 1) * pageSize : receivedCount;
		if (!pageSize) return;
		const page = { pageSize, end: this.#loadedCount };
		this.moreToLoad = this.hasMoreBehind(receivedCount, page);
	}

	/** Renames `currentPage` and `pageSize` if the shop has other names for them. */
	#toQuery({ ...data }: PageData): Attributes {
		const { currentPageName, pageSizeName } = this.options;
		const names = { currentPage: currentPageName, pageSize: pageSizeName };
		for (const [name, backEndName] of Object.entries(names)) {
			if (!backEndName || backEndName === name || !(name in data)) continue;
			data[backEndName] = data[name];
			delete data[name];
		}
		return data;
	}
}
