/*
 * Checks how the customer's favourites are marked in the lists and when a store is dropped from
 * the customer's record. Each test starts with empty collections, so the controller creates its
 * lists anew and attaches the handler that marks favourites after an answer. The user's save is a
 * mock: it shows what would be stored, while the user keeps the old codes.
 */
import context from "ambientbox";
import { Emitter } from "modelbase";
import { beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import User from "../account/User";
import { setCountryCode } from "../core/country/countries";
import StoresController from "./StoresController";

const shop = useApp();
const save = vi.fn();

beforeEach(() => {
	save.mockClear();
	const user = new User({
		country: "it",
		favouriteStoreCodeList: ["1035", "9", "1001"],
	});
	user.save = save;
	vi.spyOn(context.auth, "isLoggedIn").mockReturnValue(true);
	const geolocation = Object.assign(new Emitter(), {
		getLastKnownPosition: () => ({ latitude: null, longitude: null }),
	});
	Object.assign(context, { user, geolocation, collections: {} });
});

/**
 * Resolves after a failed request too, because the callback ignores the error. The test with
 * status 500 relies on this.
 */
const fetch = () =>
	new Promise<void>((resolve) =>
		StoresController.fetchStoresWithCallback(context, () => resolve()),
	);

const getFavourites = () =>
	context.collections.storesFiltered?.getFavouriteStores().map(({ id }) => id);

test("favourites come first after every answer, until the customer signs out", async () => {
	await fetch();
	const { stores, storesFiltered } = context.collections;
	// The marks come from the "sync" handler, not from the callback that ends the fetch, so the
	// test waits for them. They appear in the order of the list, whereas the saved codes keep the
	// customer's order.
	await vi.waitFor(() => expect(getFavourites()).toEqual(["1001", "1035"]));
	expect(storesFiltered?.at(1)?.id).toBe("1035");
	expect(save).toHaveBeenCalledExactlyOnceWith(
		{ favouriteStoreCodeList: ["1035", "1001"] },
		{ validate: false },
	);
	await new Promise((success) => stores?.fetch({ success }));
	await vi.waitFor(() => expect(getFavourites()).toHaveLength(2));
	StoresController.resetUserFavouriteStores();
	expect(getFavourites()).toEqual([]);
	// Without marks, the order of the answer returns: 1001, then 1002.
	expect(storesFiltered?.at(1)?.id).toBe("1002");
	const stored = context.settings.get<object>("stores:countries");
	expect(Object.keys(stored ?? {})).toHaveLength(Number(stores?.length));
});

test.each([
	["fails", { status: 500 }],
	["knows no store", { body: { stores: [] } }],
])("a list that %s removes no favourites", async (_, mishap) => {
	await shop.misbehave({ path: "/stores", ...mishap });
	await fetch();
	// Called directly, because a failed request triggers no "sync". The empty list must stop the
	// method before it compares codes.
	StoresController.setUserFavouriteStores();
	expect(save).not.toHaveBeenCalled();
});

test("invalid favourites leave the valid ones as they are", () => {
	const faulty = [null, {}, 1035, { code: "1001" }] as never[];
	context.user?.set({ favouriteStoreCodeList: faulty });
	// The null and the empty object are dropped, the number becomes "1035", and the last object
	// yields its code.
	expect(context.user?.getFavouriteStores()).toEqual(["1035", "1001"]);
});

test("the customer's country counts in small and in capital letters", async () => {
	context.user?.set({ country: "IT", favouriteStoreCodeList: ["1035", "9"] });
	await fetch();
	// Store 9 is in no list, so the customer's country decides. If "IT" didn't equal "it", the
	// store would count as foreign and stay.
	expect(save).toHaveBeenCalledExactlyOnceWith(
		{ favouriteStoreCodeList: ["1035"] },
		{ validate: false },
	);
});

test("favourites of another country stay in the customer's record", async () => {
	setCountryCode("es");
	await fetch();
	const abroad = String(context.collections.stores?.at(0)?.id);
	context.user?.set({ favouriteStoreCodeList: ["1035", abroad] });
	// Records the foreign store under "es" in the settings. Back in Italy, that entry keeps its
	// code although the list lacks it.
	StoresController.setUserFavouriteStores();
	setCountryCode("it");
	await fetch();
	expect(context.collections.stores?.get(abroad)).toBeUndefined();
	expect(save).not.toHaveBeenCalled();
});

test("a store that has closed is removed, also when the customer's country is unknown", async () => {
	context.user?.unset("country").set({ favouriteStoreCodeList: ["1035", "9"] });
	await fetch();
	expect(save).not.toHaveBeenCalled();
	// Acts as the closure. The fetch has recorded 1035 under "it", so its absence now counts,
	// while 9 has no known country and stays.
	context.collections.stores?.remove("1035");
	StoresController.setUserFavouriteStores();
	expect(save).toHaveBeenCalledExactlyOnceWith(
		{ favouriteStoreCodeList: ["9"] },
		{ validate: false },
	);
});
