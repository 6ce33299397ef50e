/*
 * Runs the record class against the database of useShop, with a second Firebase app as the other
 * client that writes to /shoes. Fetches are wrapped in promises that give the attributes or the
 * reason of the failure, and the stored state is checked by reading it with a separate record that
 * doesn't follow the database. The clog is written once for all tests and must stay as it is,
 * while the boot is written anew before each test together with a new record. Several tests break
 * the connection or release a record during a fetch, to see that waiting callers still get an
 * answer.
 */
import { initializeApp } from "firebase/app";
import {
	type Database,
	getDatabase,
	ref,
	set,
	update,
} from "firebase/database";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useShop } from "../../../tests/support/Shop";
import { openClient } from "./client/openClient";
import FirebaseModel from "./FirebaseModel";
import { readValue } from "./readValue";

class Shoe extends FirebaseModel {
	/**
	 * Reads params at each call, so a test can point the same record to another place by replacing
	 * them.
	 */
	override url() {
		return `/shoes/${this.params.code}`;
	}

	/**
	 * The extra field shows that a value came through here. Spreading null gives nothing, so a
	 * record that doesn't exist reads as { isParsed: true }.
	 */
	override parse(value: object | null) {
		return { ...value, isParsed: true };
	}
}

const shop = useShop();
/** Another client, such as one of the shop's staff. */
let theirs: Database;
let shoe: Shoe;

beforeAll(async () => {
	const databaseURL = `${shop.address.replace("http", "ws")}?ns=shop`;
	theirs = getDatabase(initializeApp({ databaseURL }, "theirs"));
	await write("clog", { price: 89 });
	// Begins before there is a client, and is awaited only after openClient, because it has to
	// wait for that client.
	const early = read("clog");
	await openClient({ databaseURL });
	expect(await early).toEqual({ price: 89, isParsed: true });
});

beforeEach(async () => {
	await write("boot", { price: 219, name: "Boot" });
	shoe = new Shoe({}, { params: { code: "boot" } });
});

afterEach(() => shoe.releaseFirebase());

function write(code: string, value: unknown): Promise<void> {
	return set(ref(theirs, `/shoes/${code}`), value);
}

/** Gives the attributes after the fetch, or the reason of its failure. */
function fetch(model: FirebaseModel, options = {}): Promise<object> {
	return new Promise((resolve, reject) =>
		model.fetch({
			...options,
			success: (read) => resolve({ ...read.attributes }),
			error: (_model, _place, { textStatus }) => reject(textStatus),
		}),
	);
}

/** Reads the record with this code once, with a second object. */
function read(code: string, options = {}): Promise<object> {
	const reader = new Shoe({}, { params: { code } });
	return fetch(reader, { ...options, bind: false });
}

test("a record follows the database until it is released", async () => {
	const changes = vi.fn();
	shoe.on("change", changes);
	expect(await fetch(shoe)).toEqual({
		price: 219,
		name: "Boot",
		isParsed: true,
	});
	// The first read sets three attributes but counts as one change.
	expect(changes).toHaveBeenCalledOnce();

	// Replaces the whole record, so name must disappear from the attributes, too.
	await write("boot", { price: 199, color: "red" });
	await vi.waitFor(() => expect(changes).toHaveBeenCalledTimes(2));
	expect(shoe.attributes).toEqual({ price: 199, color: "red", isParsed: true });

	shoe.releaseFirebase();
	await write("boot", { price: 1 });
	// Once another reader sees the price 1, the unchanged 199 shows that the released record
	// ignored it.
	expect(await read("boot")).toMatchObject({ price: 1 });
	expect(shoe.get("price")).toBe(199);
});

test("a deleted field gets its default value, or none", async () => {
	// Set after the constructor has run, so the 100 can only come from the handling of the missing
	// field.
	shoe.defaults = () => ({ price: 100 });
	await fetch(shoe);
	await write("boot", { name: "Boot" });
	await vi.waitFor(() => expect(shoe.get("price")).toBe(100));
});

test("a request has the place as its argument, and the record counts as fetching", async () => {
	await fetch(shoe);
	const received = vi.fn();
	// Notes isFetching during the event itself, when the record already has data from its first
	// fetch.
	shoe.on("request", (_shoe, place) => received(place.key, shoe.isFetching()));
	shoe.params = { code: "clog" };
	await fetch(shoe);
	expect(received.mock.calls).toEqual([["clog", true]]);
});

test("300 fields that change within a second redraw the view at most once a frame", async () => {
	const names = Array.from({ length: 300 }, (_, index) => `size${index}`);
	await write("boot", Object.fromEntries(names.map((name) => [name, 0])));
	await fetch(shoe);
	const frames: unknown[] = [];
	// The timeline's time stays the same within a frame, so two changes in one frame would give
	// the same entry twice.
	shoe.on("change", () => frames.push(document.timeline.currentTime));
	for (const [index, name] of names.entries()) {
		update(ref(theirs, "/shoes/boot"), { [name]: 1 });
		// A pause of 30 ms after every tenth write makes 30 pauses, which spreads the writes over
		// at least about 900 ms and so over many frames.
		if (index % 10 === 9) await new Promise((go) => setTimeout(go, 30));
	}
	await vi.waitFor(() =>
		expect(Object.values(shoe.pick(names))).toEqual(names.map(() => 1)),
	);
	expect(frames.length).toBeGreaterThan(1);
	// A set drops duplicates, so equal sizes mean that no frame had two changes.
	expect(new Set(frames).size).toBe(frames.length);
});

test("a record has the latest values when the connection is back", async () => {
	await fetch(shoe);
	await shop.close();
	// Isn't awaited here, since the write can't be confirmed until the shop is open again.
	const written = write("boot", { price: 179 });
	const late = new Shoe({}, { params: { code: "clog" } });
	// The timeout only answers the caller. The record goes on waiting and gets its value after the
	// reopening.
	await expect(fetch(late, { timeout: 50 })).rejects.toBe("timeout");
	await shop.reopen();
	await written;
	await vi.waitFor(() => {
		expect(shoe.get("price")).toBe(179);
		expect(late.attributes).toEqual({ price: 89, isParsed: true });
	});
	expect(late.isFetched()).toBe(true);
	// afterEach releases only shoe, so this record needs its own release.
	late.releaseFirebase();
});

test("a connection that no longer answers is replaced", async () => {
	// The socket stays open but sends nothing, so the loss shows only in the missing answers.
	const send = vi.spyOn(WebSocket.prototype, "send").mockReturnValue();
	await expect(fetch(shoe, { timeout: 50 })).rejects.toBe("timeout");
	send.mockRestore();
	// No second fetch is made: the price has to arrive through the request that timed out.
	await vi.waitFor(() => expect(shoe.get("price")).toBe(219));
});

test("a caller that waits for a record gets an error when the record is released", async () => {
	const fetched = fetch(shoe);
	shoe.releaseFirebase();
	await expect(fetched).rejects.toBe("abort");
	expect(shoe.isFetching()).toBe(false);
});

test("a second fetch answers the callers of the first one, too, with the new record", async () => {
	const first = fetch(shoe);
	shoe.params = { code: "clog" };
	const second = fetch(shoe);
	// The first caller gets the clog as well, though it asked while the record still pointed to
	// the boot.
	for (const fetched of [first, second])
		expect(await fetched).toEqual({ price: 89, isParsed: true });
});

test("an impossible address gives an error and doesn't throw", async () => {
	// Firebase doesn't allow characters such as "#" and "." in a path.
	shoe.params = { code: "https://shop.example/#1" };
	await expect(fetch(shoe)).rejects.toBe("error");
	// The promise resolves through the error callback, so the test would hang if save reported no
	// failure.
	await new Promise((error) => shoe.save({ price: 1 }, { error }));
	const done = vi.fn();
	readValue("/skuMappings/#1", done);
	readValue("/shoes/boot/price", done);
	await vi.waitFor(() => expect(done).toHaveBeenCalledTimes(2));
	expect(done.mock.calls).toEqual([
		[expect.any(Error), undefined],
		[null, 219],
	]);
});

test("a record is created once, however often it is saved", async () => {
	const save = async (price: number) => {
		await new Promise((success, error) =>
			shoe.save({ price }, { success, error }),
		);
		return read("boot");
	};
	const first = await save(5);
	// The name is still there although this record was never fetched, so saving a price leaves the
	// other stored fields alone.
	expect(first).toMatchObject({ name: "Boot", created: expect.any(Number) });
	const second = await save(6);
	const { created, modified } = first as Record<string, number>;
	expect(second).toMatchObject({ price: 6, created });
	// created is the same after both saves, while modified has to differ.
	expect(second).not.toMatchObject({ modified });
});

test.each([
	["at its own address", "/shoes/boot"],
	["in the list that holds it", "/shoes"],
])("deletes a record %s, and nothing else", async (_, address) => {
	const record = new FirebaseModel({ id: "boot" });
	// With the list's address the id must be added to it, or the delete would take the clog along.
	record.url = () => address;
	await new Promise((success, error) => record.destroy({ success, error }));
	// Only the mark from parse is left, which means that nothing is stored there.
	expect(await read("boot")).toEqual({ isParsed: true });
	expect(await read("clog")).toMatchObject({ price: 89 });
});
