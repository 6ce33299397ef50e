import type { SearchParamsObject, SearchResponse } from "algoliasearch/lite";
import { isRecent } from "platform/isRecent";
import { loadOnce } from "platform/loadOnce";
import { pause } from "../../core/helpers/pause";
import { type Failure, NO_CONTENT } from "../../core/requests/failures";
import type { Credentials, SearchService } from "./searchService";

export interface SearchQuery {
	indexName: string;
	query?: string;
	params?: SearchParamsObject;
}

type SearchCallback<Hit> = (
	error: unknown,
	content?: { results: SearchResponse<Hit>[] },
) => void;

/** Hits of one search that a customer has opened or bought. */
interface HitEvent {
	eventName: string;
	userToken: string;
	index: string;
	queryID: string;
	objectIDs: string[];
}

/** How long the app waits for an answer, as for all other services. */
const TIMEOUT_MS = 30_000;

/**
 * Answers are kept for this time only: their prices may be wrong later, and the service forgets
 * a query after an hour.
 */
const ANSWER_LIFETIME_MS = 10 * 60_000;

const TIMED_OUT: Failure = { status: 0, statusText: "timeout" };

/** Talks to the search service. It loads the service's own clients at the first request. */
export default class SearchClient {
	readonly #open: () => Promise<SearchService>;
	#cacheStart = Date.now();

	constructor(credentials: Credentials) {
		this.#open = loadOnce(async () => {
			const { openSearchService } = await import("./searchService");
			return openSearchService(credentials);
		});
	}

	/** Gives one result for each query, in their order. */
	search<Hit>(queries: SearchQuery[], done: SearchCallback<Hit>): void {
		const requests = queries.map(({ params, ...query }) => ({
			...params,
			...query,
		}));
		const answer = this.#open().then(async ({ client }) => {
			this.#forgetOldAnswers(client);
			const content = await client.searchForHits<Hit>({ requests });
			if (content.results) return content;
			// Otherwise the client would give the same answer from its cache at the next try.
			client.clearCache();
			throw NO_CONTENT;
		});
		// After this time the client itself goes on trying. If it succeeds, a later search with the
		// same values gets that answer.
		const end = pause(TIMEOUT_MS).then(() => Promise.reject(TIMED_OUT));
		Promise.race([answer, end]).then((content) => done(null, content), done);
	}

	/** Positions are those of the hits in their answers, from 1. */
	reportClick(event: HitEvent & { positions: number[] }): void {
		this.#report(({ insights }) =>
			insights("clickedObjectIDsAfterSearch", event),
		);
	}

	reportConversion(event: HitEvent): void {
		this.#report(({ insights }) =>
			insights("convertedObjectIDsAfterSearch", event),
		);
	}

	/** Sends a report in the background. Its failure changes nothing. */
	#report(send: (service: SearchService) => unknown): void {
		this.#open()
			.then(send)
			.catch(() => {});
	}

	#forgetOldAnswers(client: SearchService["client"]): void {
		if (isRecent(this.#cacheStart, ANSWER_LIFETIME_MS)) return;
		this.#cacheStart = Date.now();
		client.clearCache();
	}
}
