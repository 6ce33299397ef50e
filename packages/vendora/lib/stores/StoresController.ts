import context from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import type { Middleware } from "routeworks";
import { getCountryCode } from "../core/country/countries";
import { createStep } from "../core/helpers/createStep";
import Performance from "../core/performance/Performance";
import { fetchWhenIdle } from "../core/records/fetchWhenIdle";
import type Stores from "./Stores";
import type StoreLocatorPage from "./views/StoreLocatorPage";
import type { StoreLocatorPageOptions } from "./views/StoreLocatorPage";

declare module "ambientbox" {
	interface Collections {
		/** All stores of the country. */
		stores?: Stores;
		/** Those that the store locator shows. */
		storesFiltered?: Stores;
	}
}

interface OpenLocatorOptions extends Partial<StoreLocatorPageOptions> {
	/** The name under which the request runs. */
	networkCollection?: string;
	/** Whether an older answer would do; every list is asked for anew. */
	cacheCollection?: boolean;
	/** Whether to leave out stores where no order can be collected. */
	clickAndCollect?: boolean;
	/** For a list whose rows are there to choose a store. */
	listenClickItemList?: boolean;
}

/** The country in whose list each favourite was last seen. */
const COUNTRIES = "stores:countries";

type LocatorCallback = (error: null, page: StoreLocatorPage) => void;

/** Loads the stores, knows the customer's own, and opens the store locator. */
export default class StoresController {
	/** The step of "store-locator", and of links to a store. */
	static openStoreLocatorMiddleware = createStep<OpenLocatorOptions>(
		({ tabs }, options, next) => {
			StoresController.openStoreLocatorPage(tabs.getActiveState(), options);
			next();
		},
	);

	/** Over lists of its own, with the stores where an order can be collected. */
	static openStoreLocatorPageForClickAndCollectEnabled(
		state: State | null | undefined,
		options: OpenLocatorOptions | LocatorCallback = {},
		done?: LocatorCallback,
	): void {
		if (typeof options === "function") {
			const { openStoreLocatorPageForClickAndCollectEnabled: open } =
				StoresController;
			open(state, {}, options);
			return;
		}
		const lists = {
			collection: createList({ clickAndCollect: true }),
			filteredCollection: createList(),
		};
		const collecting = {
			...options,
			...lists,
			clickAndCollect: true,
			cacheCollection: false,
			networkCollection: "stores-click-and-collect",
		};
		const page = StoresController.openStoreLocatorPage(state, collecting, done);
		// The customer's position lives on, and must not keep them.
		page.once("pop", () => {
			for (const list of Object.values(lists)) list.stopListening();
		});
	}

	/** Calls back once the page has arrived; the stores may follow. */
	static openStoreLocatorPage(
		state: State | null | undefined,
		options: OpenLocatorOptions | LocatorCallback = {},
		done?: LocatorCallback,
	): StoreLocatorPage {
		if (typeof options === "function")
			return StoresController.openStoreLocatorPage(state, {}, options);
		const { loadingScreen } = context;
		const {
			collection = getStores(),
			filteredCollection = getShownStores(),
			networkCollection: network = "stores",
			clickAndCollect = false,
		} = options;
		loadingScreen?.show();
		const page = create("StoreLocatorPage", {
			viewMap: true,
			back: true,
			...options,
			state,
			collection,
			filteredCollection,
		});
		state?.get("viewstack")?.pushView(page, { animated: true });
		const hide = () => loadingScreen?.hide();
		const request = { network, clickAndCollect, success: hide, error: hide };
		collection.fetch(request);
		setTimeout(() => done?.(null, page), page.getAnimationPushDuration());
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

	/** The boot step that asks for the stores, which come while the app goes on. */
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
	 * Marks the customer's own stores, and takes those from her record that are no more. Only
	 * the list of a store's own country can say that of it, and an empty one of none. What
	 * this phone has never seen counts as a store of the customer's country.
	 */
	static setUserFavouriteStores(): void {
		const { stores } = context.collections;
		const { settings, user } = context;
		const country = getCountryCode();
		if (!stores?.length || !user || !country) return;
		const codes = user.getFavouriteStores();
		const known = codes.filter((code) => stores.get(code));
		mark(known);
		const countries = { ...settings.get<Record<string, string>>(COUNTRIES) };
		for (const code of known) countries[code] = country;
		settings.set(COUNTRIES, countries);
		const home = user.get("country");
		const kept = codes.filter(
			(code) => stores.get(code) || (countries[code] ?? home) !== country,
		);
		if (kept.length < codes.length)
			user.save({ favouriteStoreCodeList: kept }, { validate: false });
	}

	static resetUserFavouriteStores(): void {
		mark([]);
	}
}

function getStores(): Stores {
	const { collections } = context;
	if (collections.stores) return collections.stores;
	const stores = createList();
	const shown = getShownStores();
	collections.stores = stores;
	// Every answer comes without the marks.
	stores.on("sync", () => {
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

/** Both lists hold the same stores. */
function mark(favourites: string[]): void {
	const { stores, storesFiltered } = context.collections;
	const isMarked = new Set(favourites);
	for (const store of stores?.models ?? [])
		store.set("favourite", isMarked.has(String(store.id)));
	stores?.sort();
	storesFiltered?.sort();
}
