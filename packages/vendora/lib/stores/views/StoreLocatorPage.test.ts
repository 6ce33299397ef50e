/*
 * Runs the store locator page in a browser with three stores and a map made of plain objects, so
 * that the tests can read its markers, its visibility and its camera. Before each test, a new map,
 * tab and geolocation are set up; open() then pushes a page that uses them. The tests act through
 * roles and texts as a customer would, or call the page and its lists directly. Since the map is
 * created after a pause and its markers arrive later still, most expectations about it wait.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import device from "gadgetinfo";
import type { State } from "paneworks";
import type {
	DeviceMap,
	MapCamera,
	MapMarker,
	MarkerOptions,
} from "platform/map";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openTab } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import GeolocationPlugin from "../../core/position/GeolocationPlugin";
import Store from "../Store";
import Stores from "../Stores";
import StoresController from "../StoresController";
import StoreLocatorPage, {
	type StoreLocatorPageOptions,
} from "./StoreLocatorPage";

/** The map of a phone, which needs some time for every marker. */
class PhoneMap implements DeviceMap {
	/**
	 * Holds only the markers that are on the map now, by id: remove() deletes the entry, so a
	 * marker that is left over or drawn twice shows up in places.
	 */
	markers = new Map<string, { options: MarkerOptions; tap: () => void }>();
	isVisible = true;
	#count = 0;

	async addMarker(options: MarkerOptions): Promise<MapMarker> {
		// Without this wait, a marker would be there before the next search could overtake it, and
		// the test of quick changes would prove little.
		await new Promise((resolve) => setTimeout(resolve, 50));
		const id = `${++this.#count}`;
		const drawn = { options, tap: () => {} };
		this.markers.set(id, drawn);
		const marker: MapMarker = {
			getId: () => id,
			onClick: (handler) => {
				drawn.tap = () => handler(options.position, marker);
			},
			setVisible() {},
			setPosition() {},
			remove: () => this.markers.delete(id),
		};
		return marker;
	}

	/** The positions of the stores, by their latitudes. */
	get places(): number[] {
		// sort() compares the numbers as texts, which gives the right order here because each
		// latitude has two digits before the point.
		return [...this.markers.values()]
			.map(({ options }) => options.position.lat)
			.sort();
	}

	setVisible(isVisible: boolean): void {
		this.isVisible = isVisible;
	}
	setClickable(): void {}
	setGestures(): void {}
	moveCamera = vi.fn(async (_camera: MapCamera) => {});
	remove(): void {}
}

/**
 * All stores share the longitude 9, so the latitude alone tells them apart and the middle of any
 * of them also lies at 9.
 */
const store = (storeId: string, name: string, latitude: number) => ({
	storeId,
	code: storeId,
	name,
	address: { town: name },
	geoPoint: { latitude, longitude: 9 },
});
const records = [
	store("1", "Como", 45.8),
	store("2", "Milano", 45.4),
	store("3", "Genova", 44.4),
];

let map: PhoneMap;
let state: State;

useApp({ shop: "none", restart: true, views: true });

beforeEach(() => {
	map = new PhoneMap();
	// create reads the variable when the map tab opens, so it hands out the map of the current
	// test.
	window.plugins = { map: { create: async () => map } };
	state = openTab();
	const geolocation = new GeolocationPlugin();
	Object.assign(context, { device, geolocation });
	// The page repeats a cached search when it is activated, so a text from an earlier test would
	// filter the stores of the next one.
	context.cache.remove("storeLocatorSearchText");
});

afterEach(() => {
	delete window.plugins;
});

function open(options: Partial<StoreLocatorPageOptions> = {}) {
	const collection = new Stores(
		records.map((record) => new Store(record, { parse: true })),
	);
	// A search resets this second list, while the first keeps all stores to search in.
	const filteredCollection = new Stores(collection.models);
	collection.fetched = true;
	const locator = new StoreLocatorPage({
		state,
		collection,
		filteredCollection,
		animated: false,
		...options,
	});
	context.viewstack.pushView(locator);
	return locator;
}

/**
 * The page switches the root's class and the platform's map separately; the map counts as shown
 * only when both are on.
 */
const isMapMode = () =>
	document.documentElement.matches(".native-map-active") && map.isVisible;

test("quick changes of the search leave one marker for each store", async () => {
	const { collection, filteredCollection } = open().options;
	await page.getByRole("button", { name: "Map" }).click();
	await vi.waitFor(() => expect(map.places).toEqual([44.4, 45.4, 45.8]));
	const search = page.getByRole("searchbox");
	await search.fill("como");
	await vi.waitFor(() => expect(map.places).toEqual([45.8]));
	// The three resets follow each other without a pause, so the markers of the first are still
	// being made when the last one asks for the same stores.
	for (const stores of [collection.models, [], collection.models])
		filteredCollection.reset(stores);
	await vi.waitFor(() => expect(map.places).toEqual([44.4, 45.4, 45.8]));
});

test("after a search in the list, the map shows the stores that were found", async () => {
	open();
	await page.getByRole("button", { name: "Map" }).click();
	await vi.waitFor(() => expect(map.places).toHaveLength(3));
	await page.getByRole("searchbox").fill("como");
	await vi.waitFor(() => expect(map.places).toEqual([45.8]));
	const received = page.getByRole("status");
	await expect.element(received).toHaveTextContent("1 result for your search");
	// Typing has opened the list, so the map must catch up when its tab is selected again: with
	// Como alone, the middle is (45.8 + 45.8) / 2 = 45.8.
	await page.getByRole("button", { name: "Map" }).click();
	const target = { lat: 45.8, lng: 9 };
	await vi.waitFor(() =>
		expect(map.moveCamera.mock.lastCall?.[0].target).toEqual(target),
	);
});

test("the next customer finds no search of the last one", async () => {
	const locator = open();
	const search = page.getByRole("searchbox");
	await search.fill("como");
	await vi.waitFor(() =>
		expect(locator.readSearchTextFromCache()).toBe("como"),
	);
	StoresController.forgetSearch();
	// Stands for the page's return to the front, where the cached text, now empty, replaces the
	// one in the field.
	locator.onActivate(false);
	await expect.element(search).toHaveValue("");
});

test("a tapped store opens its card, then its page, which hides the map", async () => {
	open();
	await page.getByRole("button", { name: "Map" }).click();
	await vi.waitFor(() => expect(map.markers.size).toBe(3));
	// The entries keep the order in which the markers were added, so index 1 is Milano.
	[...map.markers.values()][1]?.tap();
	await page.getByRole("button", { name: "Milano" }).click();
	await vi.waitFor(() => expect(isMapMode()).toBe(false));
	await page.getByRole("button", { name: "Back" }).last().click();
	await vi.waitFor(() => expect(isMapMode()).toBe(true));
	context.viewstack.clearStack(0);
	await vi.waitFor(() => expect(isMapMode()).toBe(false));
});

// At 45, Milano is some 44 km away, within the 100 km of a region, so the camera goes to the
// customer. At 40.7, even Genova is about 410 km away, so it goes to the middle of the stores:
// (44.4 + 45.8) / 2 = 45.1.
test.each([
	["a customer between the stores", 45, { lat: 45, lng: 9 }],
	[
		"a customer far from all stores",
		40.7,
		{ lat: expect.closeTo(45.1), lng: 9 },
	],
])("the map of %s shows some stores", async (_customer, latitude, target) => {
	const { geolocation } = context;
	const position = { latitude, longitude: 9 };
	vi.spyOn(geolocation, "isEnabled").mockReturnValue(true);
	vi.spyOn(geolocation, "getLastKnownPosition").mockReturnValue(position);
	open();
	await page.getByRole("button", { name: "Map" }).click();
	await vi.waitFor(() => expect(map.moveCamera).toHaveBeenCalled());
	expect(map.moveCamera.mock.lastCall?.[0].target).toEqual(target);
});

test("a map that comes after the list was opened stays hidden", async () => {
	let bring = (_map: DeviceMap) => {};
	const create = vi.fn(
		() =>
			new Promise<DeviceMap>((resolve) => {
				bring = resolve;
			}),
	);
	window.plugins = { map: { create } };
	open();
	await page.getByRole("button", { name: "Map" }).click();
	// Until create has run, bring is still the empty function, and calling it would deliver no
	// map.
	await vi.waitFor(() => expect(create).toHaveBeenCalled());
	await page.getByRole("button", { name: "List" }).click();
	await vi.waitFor(() => expect(isMapMode()).toBe(false));
	bring(map);
	// A new PhoneMap starts visible, so this turns false only if the page hides the map after it
	// has arrived.
	await vi.waitFor(() => expect(map.isVisible).toBe(false));
});

test('a tap on "Select" chooses the store', async () => {
	const locator = open({
		viewMap: false,
		ClassListItemName: "StoreLocatorSelectListItemView",
	});
	const choose = vi.fn();
	locator.on("select-item", choose);
	await page.getByRole("button", { name: "Select Milano" }).click();
	expect(String(choose.mock.calls[0]?.[0])).toBe("Milano");
	await expect.element(page.getByText("Map")).not.toBeInTheDocument();
});

test("the lists of a choice are released with their page", () => {
	StoresController.openStoreLocatorPageForClickAndCollectEnabled(state);
	const { viewstack } = context;
	const { options } = viewstack.getViewActive() as StoreLocatorPage;
	// Counts how often the list reacts to a move: once while the page is open, and not again after
	// the stack is cleared.
	const follow = vi.fn();
	options.collection.on("change:position", follow);
	const move = () =>
		context.geolocation.trigger("change", { latitude: 45, longitude: 9 });
	move();
	viewstack.clearStack(0);
	move();
	expect(follow).toHaveBeenCalledOnce();
});

test("stores that couldn't be read can be asked for again", async () => {
	const collection = new Stores();
	open({ collection, filteredCollection: new Stores() });
	collection.trigger("error", collection, { status: 0, statusText: "error" });
	// Answers at once with no stores: "sync" takes the failure away, and the empty list shows its
	// own text.
	vi.spyOn(collection, "fetch").mockImplementation(() => {
		collection.fetched = true;
		return collection.trigger("sync", collection) as never;
	});
	const retry = page.getByRole("button", { name: "Try again" });
	await retry.click();
	await expect.element(retry).not.toBeInTheDocument();
	const text = page.getByText("We did not find any stores");
	await expect.element(text).toBeVisible();
});

// The message is checked before the code, and code 3 has no text of its own, so it gets the
// general one.
test.each([
	[{ message: "GPS_OFF" }, "Location is not enabled on your smartphone"],
	[{ code: 1 }, "Enable the “Position” permission in the App settings"],
	[{ code: 3 }, "We were unable to retrieve your position."],
])(
	"the failure %j is explained in the customer's language",
	async (failure, text) => {
		open();
		vi.spyOn(context.geolocation, "getCurrentPosition").mockRejectedValue(
			failure,
		);
		const tell = vi.fn();
		context.pubsub.once("error", tell);
		await page.getByRole("button", { name: "Show where I am" }).click();
		await vi.waitFor(() => expect(tell).toHaveBeenCalled());
		expect(tell.mock.calls[0]?.[0].message).toBe(text);
	},
);
