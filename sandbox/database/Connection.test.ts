/*
 * Runs the live database against the official Firebase client, over real connections. Each test
 * gets a fresh sandbox and two clients: usually one listens or reads while the other writes. Some
 * tests put their first values straight into the sandbox's database, without a client.
 */
import { once } from "node:events";
import { connect } from "node:net";
import { deleteApp, initializeApp } from "firebase/app";
import {
	type Database,
	endAt,
	get,
	getDatabase,
	goOffline,
	increment,
	limitToFirst,
	limitToLast,
	off,
	onDisconnect,
	onValue,
	orderByKey,
	query,
	ref,
	remove,
	serverTimestamp,
	set,
	startAfter,
	startAt,
	update,
} from "firebase/database";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Sandbox } from "../sandbox";

let sandbox: Sandbox;
let mine: Database;
let theirs: Database;

beforeEach(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	const databaseURL = sandbox.databaseAddress;
	mine = getDatabase(initializeApp({ databaseURL }, "mine"));
	theirs = getDatabase(initializeApp({ databaseURL }, "theirs"));
});

afterEach(async () => {
	// The apps go before the next test, which uses the names "mine" and "theirs" again.
	await Promise.all([mine, theirs].map(({ app }) => deleteApp(app)));
	await sandbox.stop();
});

/** Listens to a path with the client `mine`. `now` waits until the last value is the expected one. */
function hear(path: string) {
	const heard = vi.fn();
	onValue(ref(mine, path), (snapshot) => heard(snapshot.val()));
	return {
		// The value is compared inside a list, so a heard null differs from having heard nothing
		// yet.
		now: (value: unknown) =>
			vi.waitFor(() => expect(heard.mock.lastCall).toEqual([value]), 5000),
	};
}

test("a listener gets each change by another client", async () => {
	// The list is stored as a branch with the key "0", and the client makes a list of it again.
	sandbox.database.write("/shoes", { boot: { price: 219, sizes: ["36"] } });
	const shoes = hear("/shoes");
	await shoes.now({ boot: { price: 219, sizes: ["36"] } });

	await update(ref(theirs, "/shoes/boot"), { price: 199, sale: true });
	await shoes.now({ boot: { price: 199, sale: true, sizes: ["36"] } });

	// Both paths arrive as one change: null removes the boot, and the price creates the clog.
	await update(ref(theirs), { "/shoes/boot": null, "/shoes/clog/price": 89 });
	await shoes.now({ clog: { price: 89 } });

	// Without its only child the clog disappears, and then the shoes too, because empty branches
	// don't exist.
	await remove(ref(theirs, "/shoes/clog/price"));
	await shoes.now(null);

	off(ref(mine, "/shoes"));
	await set(ref(theirs, "/shoes"), { mule: 1 });
	expect((await get(ref(mine, "/shoes"))).val()).toEqual({ mule: 1 });
});

test("a mark for the server's time is replaced, also for the client that wrote it", async () => {
	const before = Date.now();
	await set(ref(mine, "/wish"), { created: serverTimestamp(), note: "red" });
	const wish = (await get(ref(mine, "/wish"))).val();
	expect(wish).toEqual({ created: expect.any(Number), note: "red" });
	// The sandbox runs in the same process, so both times come from one clock.
	expect(wish.created).toBeGreaterThanOrEqual(before);
});

test("a value that needs many frames arrives complete", async () => {
	// 7 characters times 20,000 make 140,000, which the client splits into frames.
	const long = "straße ".repeat(20_000);
	await set(ref(mine, "/long"), long);
	// Comparing first keeps a failure from printing the whole text.
	expect((await get(ref(theirs, "/long"))).val() === long).toBe(true);
});

test("after a broken connection, values for this case are written, and the client goes on", async () => {
	const heard = hear("/visits");
	await onDisconnect(ref(mine, "/visits/left")).set(true);
	await onDisconnect(ref(mine, "/visits/cancelled")).set(true);
	await onDisconnect(ref(mine, "/visits/cancelled")).cancel();

	await sandbox.stop();
	// Not awaited yet: the promise needs the server's answer, which can't come before the restart.
	const written = set(ref(mine, "/visits/back"), true);
	await sandbox.start();
	await written;
	await heard.now({ back: true, left: true });
});

test("a broken frame closes only the connection of the client that sent it", async () => {
	const heard = hear("/visits");
	await heard.now(null);
	const { port } = sandbox.settings;
	const connection = connect(port, "127.0.0.1");
	connection.write(
		`GET /.ws HTTP/1.1\r\nHost: 127.0.0.1:${port}\r\nConnection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Version: 13\r\nSec-WebSocket-Key: ${btoa("0123456789abcdef")}\r\n\r\n`,
	);
	// Waits for the handshake's answer, so that the next bytes are read as a frame.
	await once(connection, "data");
	connection.write(Buffer.from([0xff, 0xff, 0xff]));
	await once(connection, "close");

	const farewell = onDisconnect(ref(theirs, "/visits/count"));
	// The server checks the value when it's registered, so the refused write isn't kept and
	// `count` is missing at the end.
	await expect(farewell.set(increment(1))).rejects.toThrow();
	goOffline(theirs);
	await set(ref(mine, "/visits/open"), true);
	await heard.now({ open: true });
});

test.each([
	["the first", [limitToFirst(2)], ["2", "10"]],
	["the last", [limitToLast(2)], ["a", "b"]],
	[
		"from a key on",
		[orderByKey(), startAt("10"), limitToFirst(2)],
		["10", "a"],
	],
	["after a key", [orderByKey(), startAfter("10")], ["a", "b"]],
	["up to a key", [orderByKey(), endAt("a"), limitToLast(2)], ["10", "a"]],
	["from a key on, by priority", [startAt(null, "a")], ["a", "b"]],
])("a query chooses some children: %s", async (_, wanted, keys) => {
	// By key the order is 2, 10, a, b: numbers come first, by value, so 10 follows 2.
	sandbox.database.write("/list", { b: 1, a: 1, 10: 1, 2: 1 });
	const found = query(ref(mine, "/list"), ...wanted);
	expect(Object.keys((await get(found)).val())).toEqual(keys);
});

test("when an item of a limited list is removed, the next one takes its place", async () => {
	sandbox.database.write("/list", { a: 1, b: 2, c: 3 });
	const heard = vi.fn();
	onValue(query(ref(mine, "/list"), limitToLast(2)), (snapshot) =>
		heard(snapshot.val()),
	);
	await vi.waitFor(() =>
		expect(heard).toHaveBeenLastCalledWith({ b: 2, c: 3 }),
	);
	// The limit now reaches back to `a`, which the listener must get though nobody wrote it.
	await remove(ref(theirs, "/list/c"));
	await vi.waitFor(() =>
		expect(heard).toHaveBeenLastCalledWith({ a: 1, b: 2 }),
	);
});
