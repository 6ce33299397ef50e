/*
 * Checks the list of stores and its records together, from the answer to sorting, searching and
 * finding the store where a customer stands. Some tests read the stores that the app under test
 * serves, others replace the next answer with misbehave, and the sorting tests build their records
 * without a request. A small Customer class takes the place of the geolocation, so that a test
 * decides when the position changes. Where distances matter, stores lie on one meridian, so that
 * their latitude alone gives the metres.
 */
import { Emitter } from "modelbase";
import { expect, test } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import type { Position } from "../core/position/Geolocation";
import Store from "./Store";
import Stores from "./Stores";

const MILAN = { latitude: 45.4654, longitude: 9.1945 };
/** The length of a thousandth of a degree of latitude, in metres. */
const METRES = 111.2263;

class Customer extends Emitter {
	position: Position = { latitude: null, longitude: null };

	getLastKnownPosition() {
		return this.position;
	}
	walkTo(position: Position): void {
		// The position is stored before the event, so that a listener that calls
		// getLastKnownPosition gets the new one.
		this.position = position;
		this.trigger("change", position);
	}
}

const shop = useApp();

/**
 * Turns the callbacks into a promise that rejects when the request fails. The options come last,
 * so a test can override reset.
 */
const fetch = (stores: Stores, options = {}) =>
	new Promise((success, error) =>
		stores.fetch({ reset: true, success, error, ...options }),
	);

const ids = (stores: Stores | Store[]) =>
	stores.map((store: Store) => store.id);

/** Creates a store at this distance north of the equator. */
const createStore = (metres: number) => ({
	storeId: `${metres}`,
	lat: metres / METRES / 1000,
	lng: 0,
});

test("stores have plain names, their pictures and their position", async () => {
	const stores = new Stores();
	await fetch(stores);
	const forli = stores.get("1028");
	expect(`${forli}`).toBe("Forlì");
	expect(forli?.getAddressString()).toBe("(47121) Forlì");
	expect(forli?.getLatLng()).toEqual([44.2215, 12.043]);
	expect(forli?.getFeaturedImage()).toMatch(/^http.*webp$/);
	expect(stores.get("1012")?.getFeaturedImage()).toBeNull();
	// The words may come from different fields and lack accents, but each must match: "milano"
	// rules out the store in Forlì.
	expect(ids(stores.search("forli repubblica"))).toEqual(["1028"]);
	expect(ids(stores.search("forlì milano"))).toEqual([]);
});

// The two stores lack a position in different ways, null and 0, 0, and must end up the same. The
// null in the list must produce no record.
test("a store without some values keeps the others", async () => {
	const address = { line1: "Corso Garibaldi 24", line2: null, country: null };
	const store = { name: "Forl&igrave;", images: [{ url: "a.webp" }], address };
	const body = {
		stores: [
			{ ...store, storeId: "1", geoPoint: null },
			{ ...store, storeId: "2", geoPoint: { latitude: 0, longitude: 0 } },
			null,
		],
	};
	await shop.misbehave({ path: "/stores", body });
	const stores = new Stores();
	const customer = new Customer();
	stores.setGeolocation(customer);
	await fetch(stores);
	// The customer needs a position here. Otherwise the distances below would be null for that
	// reason, and not because the stores have none.
	customer.walkTo(MILAN);
	expect(ids(stores)).toEqual(["1", "2"]);
	for (const { line1, line2, country } of stores.invoke("getAddress"))
		expect([line1, line2, country.isocode]).toEqual([address.line1, "", "IT"]);
	expect(stores.map(String)).toEqual(["Forlì", "Forlì"]);
	expect(stores.invoke("getFeaturedImage")).toEqual(["a.webp", "a.webp"]);
	expect(stores.invoke("getPlace")).toEqual([undefined, undefined]);
	expect(stores.invoke("getDistanceFromLastKnownPosition")).toEqual([
		null,
		null,
	]);
});

test("a store loses the values that a later answer leaves out, but stays a favourite", async () => {
	const store = { storeId: "1", name: "Como" };
	const notice = { comunication: "Open on Sunday", clickAndCollect: true };
	const stores = new Stores();
	for (const record of [{ ...store, ...notice }, store]) {
		await shop.misbehave({ path: "/stores", body: { stores: [record] } });
		// Does nothing in the first round, when the list is still empty. In the second it marks
		// the store between the two answers.
		stores.at(0)?.set("favourite", true);
		// Without a reset, the second answer is merged into the existing record. A reset would
		// create a new one and lose the mark.
		await fetch(stores, { reset: false });
	}
	expect(stores.at(0)?.get("comunication")).toBeUndefined();
	expect(stores.at(0)?.isClickAndCollect()).toBe(false);
	expect(stores.at(0)?.isFavourite()).toBe(true);
});

test("a name contains no markup", () => {
	// The empty geoPoint is enough for parse to accept this as a store, although it has no
	// storeId.
	const answer = {
		geoPoint: {},
		name: "<img src=x onerror=alert(1)>Caff&egrave; &amp; Co",
	};
	expect(`${new Store(answer, { parse: true })}`).toBe("Caffè & Co");
});

test("a list can have only stores where orders are collected, and a fetch can ask for all", async () => {
	const stores = new Stores([], { clickAndCollect: true });
	await fetch(stores);
	const count = stores.length;
	expect(stores.every((store) => store.isClickAndCollect())).toBe(true);
	// The option of a single fetch wins over that of the list, even when it is false, because
	// parse chooses with "??".
	await fetch(stores, { clickAndCollect: false });
	expect(stores.length).toBeGreaterThan(count);
});

test("favourites come first, then the nearest, also when the customer moves", () => {
	const customer = new Customer();
	// The distance gives the latitude: 300 m become 300 / 111.2263 / 1000, about 0.0027 degrees.
	const stores = new Stores([300, 100, 900, 200].map(createStore));
	stores.setGeolocation(customer);
	stores.get("200")?.set("favourite", true);
	stores.get("900")?.set("favourite", true);
	stores.sort();
	// Without a customer position, the others count as equal and keep the order of creation, 300
	// before 100. So do the favourites, although 200 was marked before 900.
	expect(ids(stores)).toEqual(["900", "200", "300", "100"]);
	customer.walkTo({ latitude: 0, longitude: 0 });
	// Only 100 and 300 change places: favourites are not compared by distance.
	expect(ids(stores)).toEqual(["900", "200", "100", "300"]);
});

test("stores can be sorted by names", () => {
	const store = (displayName: string, name: string) => ({
		storeId: displayName,
		displayName,
		address: { country: { name } },
	});
	const records = [
		store("b", "Italia"),
		store("c", "España"),
		store("a", "Italia"),
	];
	const comparatorType = Stores.STORES_COUNTRY_SORT;
	const stores = new Stores(records, { comparatorType });
	// España sorts before Italia, and the two Italian stores are ordered by displayName.
	expect(ids(stores)).toEqual(["c", "a", "b"]);
	stores.setComparator(Stores.STORES_DISPLAY_NAME_SORT);
	expect(ids(stores)).toEqual(["a", "b", "c"]);
});

test.each([
	["99 m away", [99], "99"],
	["101 m away", [101], undefined],
	["near two stores", [60, 80], undefined],
])("a customer %s is in store %s", (_place, distances, id) => {
	const stores = new Stores(distances.map(createStore));
	// No radius is given, so the default applies, and the first two cases place it between 99 and
	// 101 m. With stores at 60 and 80 m, both are in range and the result is null.
	const store = stores.insideTheStore({ latitude: 0, longitude: 0 });
	expect(store?.id).toBe(id);
});

test("two stores in Milan are too close to each other to tell them apart by position", async () => {
	const stores = new Stores();
	await fetch(stores);
	expect(stores.insideTheStore(MILAN)).toBeNull();
	expect(stores.insideTheStore(MILAN, 35)).toBeNull();
});

test("a chosen store is saved at the back end", async () => {
	await shop.forgetCalls();
	const store = new Store({ storeId: "1001" });
	await new Promise((success, error) => store.save(null, { success, error }));
	// The last call is the save. The store has an id, which would normally mean an update, but
	// sync turns it into a create, hence POST.
	const [call] = (await shop.calls()).slice(-1);
	expect(call).toMatchObject({ method: "POST", body: { store: "1001" } });
	expect(call?.path).toMatch(/countries\/IT\/setstore$/);
});
