import context from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import { isRecent } from "platform/isRecent";
import type { Middleware } from "routeworks";
import { getCountryCode } from "../core/country/countries";
import { createStep } from "../core/helpers/createStep";
import { type Optional, readOptional } from "../core/helpers/readOptional";
import Performance from "../core/performance/Performance";
import { fetchWhenIdle } from "../core/records/fetchWhenIdle";
import { cover } from "../core/requests/covered";
import type Stores from "./Stores";
import type StoreLocatorPage from "./views/StoreLocatorPage";
import type { StoreLocatorPageOptions } from "./views/StoreLocatorPage";

declare module "ambientbox" {
	interface Collections {
		/** All stores of the country. */
		stores?: Stores;
		/** The stores that the store locator shows. */
		storesFiltered?: Stores;
	}
}

interface OpenLocatorOptions extends Partial<StoreLocatorPageOptions> {
	/** The name under which the request runs. */
	networkCollection?: string;
	/** Has no effect at present: only the list of all stores is kept, for an hour. */
	cacheCollection?: boolean;
	/** Whether to leave out stores where orders can't be collected. */
	clickAndCollect?: boolean;
	/** Has no effect at present: `ClassListItemName` decides whether the list is for choosing a store. */
	listenClickItemList?: boolean;
}

/**
 * The settings key for the country of each store that this phone has seen in a list. All stores are
 * kept, because the favourites alone would tell where the last customer shops.
 */
const COUNTRIES = "stores:countries";

/** For this time, the store locator shows the stores without reading them again. */
const FRESH_MS = 3_600_000;

/** The cache has the last search in the store locator under this name. */
export const STORE_SEARCH_TEXT = "storeLocatorSearchText";

type LocatorCallback = (error: null, page: StoreLocatorPage) => void;

/** When the list of all stores has come. */
let readAt = 0;

/** Loads the stores, marks the customer's favourites, and opens the store locator. */
export default class StoresController {
	/** The step of the route "store-locator", and of links to a store. */
	static openStoreLocatorMiddleware = createStep<OpenLocatorOptions>(
		({ tabs }, options, next) => {
			StoresController.openStoreLocatorPage(tabs.getActiveState(), options);
			next();
		},
	);

	/** Opens the store locator with its own lists of stores where orders can be collected. */
	static openStoreLocatorPageForClickAndCollectEnabled(
		state: State | undefined,
		...args: Optional<OpenLocatorOptions, LocatorCallback>
	): void {
		const [options, done] = readOptional(args);
		const known = getStores();
		const collection = createList({ clickAndCollect: true });
		const filteredCollection = createList();
		// Answers don't say which stores are favourites.
		collection.on("sync", () => {
			for (const store of collection.models)
				store.set("favourite", known.get(store.id)?.get("favourite"));
			collection.sort();
		});
		const collecting = {
			...options,
			collection,
			filteredCollection,
			clickAndCollect: true,
			cacheCollection: false,
			networkCollection: "stores-click-and-collect",
		};
		const page = StoresController.openStoreLocatorPage(state, collecting, done);
		// Until the answer comes, the page shows what is known.
		filteredCollection.reset(known.where({ clickAndCollect: true }));
		// The lists listen to the customer's position. That would keep them in memory after the page
		// has closed.
		page.once("pop", () => {
			for (const list of [collection, filteredCollection]) list.stopListening();
		});
	}

	/** Opens the store locator, and calls back when the page has moved in. The stores may come later. */
	static openStoreLocatorPage(
		state: State | undefined,
		...args: Optional<OpenLocatorOptions, LocatorCallback>
	): StoreLocatorPage {
		const [options = {}, done] = readOptional(args);
		const {
			collection = getStores(),
			filteredCollection = getShownStores(),
			networkCollection: network = "stores",
			clickAndCollect = false,
		} = options;
		// The list may still show what the last customer has found.
		if (!context.cache.get(STORE_SEARCH_TEXT))
			filteredCollection.reset(collection.models);
		const page = create("StoreLocatorPage", {
			viewMap: true,
			back: true,
			...options,
			state,
			collection,
			filteredCollection,
		});
		page.open();
		if (collection.length === 0 || !isRecent(readAt, FRESH_MS)) {
			const uncover = cover();
			const handlers = { success: uncover, error: uncover };
			const request = { network, clickAndCollect, ...handlers };
			collection.fetch(request);
		}
		setTimeout(() => done(null, page), page.getAnimationPushDuration());
		return page;
	}

	static fetchStoresWithCallback = createStep<{ reset: boolean }>(
		(_context, options, done) => {
			const end = Performance.measure("fetch stores");
			const finish = (error?: unknown) => {
				end();
				done(error);
			};
			getStores().fetch({
				network: "stores",
				reset: true,
				...options,
				success: () => finish(),
				error: (_stores, failure) => finish(failure),
			});
		},
	);

	/** The boot step that asks for the stores. The start doesn't wait for them. */
	static fetchStores: Middleware = (context, next) => {
		fetchWhenIdle(getStores(), () =>
			StoresController.fetchStoresWithCallback(context),
		);
		next();
	};

	static fetchStoresAndWait: Middleware = (context, next) => {
		StoresController.fetchStoresWithCallback(context, () => next());
	};

	/**
	 * Marks the customer's favourites in the lists, and removes stores that have closed from the
	 * customer's record. A closed store is missing in the list of its own country, but an empty list
	 * proves nothing. If this phone has never seen a store in a list, the store counts as one of the
	 * customer's country.
	 */
	static setUserFavouriteStores(): void {
		const { stores } = context.collections;
		const { settings, user } = context;
		const country = getCountryCode();
		if (!stores?.length || !user || !country) return;
		const codes = user.getFavouriteStores();
		markFavourites(codes);
		const countries = { ...settings.get<Record<string, string>>(COUNTRIES) };
		for (const { id } of stores.models) countries[id] = country;
		settings.set(COUNTRIES, countries);
		const home = user.get("country")?.toLowerCase();
		const kept = codes.filter(
			(code) => stores.get(code) || (countries[code] ?? home) !== country,
		);
		if (kept.length < codes.length)
			user.save({ favouriteStoreCodeList: kept }, { validate: false });
	}

	static resetUserFavouriteStores(): void {
		markFavourites([]);
	}

	/** Forgets the last search, so that the next customer doesn't see it. */
	static forgetSearch(): void {
		context.cache.remove(STORE_SEARCH_TEXT);
	}
}

function getStores(): Stores {
	const { collections } = context;
	if (collections.stores) return collections.stores;
	const stores = createList();
	const shown = getShownStores();
	collections.stores = stores;
	// Answers don't say which stores are favourites.
	stores.on("sync", () => {
		readAt = Date.now();
		StoresController.setUserFavouriteStores();
		shown.reset(stores.models);
	});
	return stores;
}

function getShownStores(): Stores {
	context.collections.storesFiltered ??= createList();
	return context.collections.storesFiltered;
}

function createList(options?: { clickAndCollect: boolean }): Stores {
	const stores = create("Stores", [], options);
	stores.setGeolocation(context.geolocation);
	return stores;
}

/** Marks the favourites. Both lists have the same records. */
function markFavourites(favourites: string[]): void {
	const { stores, storesFiltered } = context.collections;
	const isMarked = new Set(favourites);
	for (const store of stores?.models ?? [])
		store.set("favourite", isMarked.has(String(store.id)));
	stores?.sort();
	storesFiltered?.sort();
}
