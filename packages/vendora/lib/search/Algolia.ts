import context, { type Context } from "ambientbox";
import factory from "classbin";
import { Model } from "modelbase";
import { guid } from "../core/helpers/guid";
import SearchClient from "./client/SearchClient";

declare module "ambientbox" {
	interface Context {
		algolia: Algolia;
	}
}

interface AlgoliaOptions {
	appId?: string;
	apiKey?: string;
}

/** A text, a number, or a range with both its ends. */
export type FilterValue = string | number | [low: number, high: number];

/** The wanted values, by the name of the index's attribute. */
export type Filters = Record<string, FilterValue[]>;

/** Names a search: in an analytics event, or in a product that the search has found. */
interface FoundBy {
	algoliaIndexUsed?: string;
	algoliaQueryID?: string;
}

interface FoundProduct extends FoundBy {
	code?: string;
	/** Its position in the answer, from 1. */
	algoliaIndexByQueryID?: number;
}

const CLICK = "select_search_content";
const PURCHASES = ["purchase", "ecommerce_purchase"];

/** The hosted search: its client, its filters, and the reports of opened and bought products. */
export default class Algolia {
	client: SearchClient;
	/** Identifies a signed-out customer until the app ends. */
	analyticsUserIDAnonymous = createToken();

	constructor({ appId, apiKey }: AlgoliaOptions = {}) {
		if (!appId) throw new Error("Algolia APP ID is not defined");
		if (!apiKey) throw new Error("Algolia API KEY is not defined");
		this.client = new SearchClient({ appId, apiKey });
	}

	getClient(): SearchClient {
		return this.client;
	}

	/**
	 * Writes filters in the language of the service: (color:'red' OR color:'blue') AND
	 * (price:10 TO 50)
	 */
	filterBuilder(filters: Filters): string {
		return Object.entries(filters)
			.map(([name, values]) =>
				values
					.filter((value) => value !== "")
					.map((value) => `${name}:${toFilterText(value)}`)
					.join(" OR "),
			)
			.filter(Boolean)
			.map((terms) => `(${terms})`)
			.join(" AND ");
	}

	numericFilterBuilder<T>(numericFilters: T): T {
		return numericFilters;
	}

	/**
	 * Reports opened and bought products to the service. It is called for every analytics
	 * event; some have the name of a screen before their data.
	 */
	trackAnalytics(key: string, data?: unknown, extra: unknown = {}): void {
		if (key !== CLICK && !PURCHASES.includes(key)) return;
		const event = (isRecord(data) ? data : extra) as FoundBy & {
			products?: unknown;
		};
		const products = [event.products ?? []].flat().map(toFoundProduct);
		const index = products[0]?.algoliaIndexUsed || event.algoliaIndexUsed;
		const queryID = products[0]?.algoliaQueryID || event.algoliaQueryID;
		if (!index || !queryID) return;

		const found = products.filter(({ code }) => code);
		const report = {
			userToken: this.#getUserToken(),
			index,
			queryID,
			objectIDs: found.map(({ code }) => String(code)),
		};
		if (key === CLICK) {
			this.client.reportClick({
				...report,
				eventName: "clicked_object_search_page",
				positions: found.map((product) =>
					Number(product.algoliaIndexByQueryID),
				),
			});
		} else {
			this.client.reportConversion({
				...report,
				eventName: "converted_object_search_page",
			});
		}
	}

	/** The boot step that installs the search. */
	static middleware(options?: AlgoliaOptions) {
		return (context: Context, next: () => void) => {
			context.algolia = new Algolia(options);
			next();
		};
	}

	#getUserToken(): string {
		const { auth, user } = context;
		const customerId = auth?.isLoggedIn() && user?.get("customerId");
		return String(customerId || this.analyticsUserIDAnonymous);
	}
}

function toFilterText(value: FilterValue): string {
	if (Array.isArray(value)) return value.join(" TO ");
	return `'${String(value).replace(/[\\']/g, "\\$&")}'`;
}

/**
 * A line of the cart holds its product, whose code names a size. Hits have the code of the
 * base product.
 */
function toFoundProduct(product: unknown): FoundProduct {
	if (!(product instanceof Model)) return {};
	const { CartEntry } = factory.registeredTypes;
	const isEntry =
		typeof CartEntry === "function" && product instanceof CartEntry;
	if (!isEntry) return product.attributes;
	const bought = product.get("product");
	return { ...bought, code: bought?.baseProduct ?? bought?.code };
}

function isRecord(value: unknown): value is object {
	return typeof value === "object" && value !== null;
}

/** A random identifier in the form that the service accepts (a UUID of version 4). */
function createToken(): string {
	const id = guid();
	return `${id.slice(0, 14)}4${id.slice(15, 19)}a${id.slice(20)}`;
}
