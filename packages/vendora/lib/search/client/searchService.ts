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
 * After this time the client repeats a request. Its own default of a second is too short for
 * slow connections.
 */
const TIMEOUT_MS = 30_000;

/** Opens the service's official clients. They are loaded later than the start. */
export function openSearchService({
	appId,
	apiKey,
}: Credentials): SearchService {
	const address = env.ALGOLIA_URL?.replace(/\/$/, "");
	insights("init", { appId, apiKey, host: address });
	const client = liteClient(appId, apiKey, {
		timeouts: { connect: TIMEOUT_MS, read: TIMEOUT_MS, write: TIMEOUT_MS },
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
