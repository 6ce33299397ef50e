import { type LiteClient, liteClient } from "algoliasearch/lite";
import insights, { type InsightsClient } from "search-insights";

export interface Credentials {
	appId: string;
	apiKey: string;
}

export interface SearchService {
	client: LiteClient;
	insights: InsightsClient;
}

/** How many times the client tries the address in `ALGOLIA_URL`, because there is no second one. */
const TRIES = 3;

/**
 * The client goes on to the service's next host when an answer hasn't begun after the first time,
 * or isn't complete after the second. Its own defaults are too short for slow connections.
 */
const CONNECT_MS = 10_000;
const ANSWER_MS = 30_000;

/** Opens the service's official clients. They are loaded later than the start. */
export function openSearchService({
	appId,
	apiKey,
}: Credentials): SearchService {
	const address = env.ALGOLIA_URL?.replace(/\/$/, "");
	insights("init", { appId, apiKey, host: address });
	const client = liteClient(appId, apiKey, {
		timeouts: { connect: CONNECT_MS, read: ANSWER_MS, write: ANSWER_MS },
		...(address && { hosts: hostsAt(address) }),
	});
	return { client, insights };
}

function hostsAt(address: string) {
	const [protocol = "", url = ""] = address.split("://");
	const host = {
		url,
		protocol: protocol === "http" ? ("http" as const) : ("https" as const),
		accept: "readWrite" as const,
	};
	return Array.from({ length: TRIES }, () => host);
}
