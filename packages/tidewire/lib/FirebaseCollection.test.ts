/*
 * Runs the list class against the database of useShop over two connections: the list reads through
 * the opened client, while theirs is a separate Firebase app that plays another writer. Before
 * each test /wishes is filled with seven items, a to g, and a new, unfetched list is made. The
 * codes of the items, joined in list order, check content and order in one short string. Changes
 * arrive some time after they are written, so the tests wait for them with vi.waitFor.
 */
import { initializeApp } from "firebase/app";
import {
	type Database,
	getDatabase,
	ref,
	remove,
	set,
	update,
} from "firebase/database";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useShop } from "../../../tests/support/Shop";
import { openClient } from "./client/openClient";
import FirebaseCollection, {
	type ListFetchOptions,
} from "./FirebaseCollection";
import FirebaseModel from "./FirebaseModel";

class Wish extends FirebaseModel {
	override get idAttribute() {
		return "code";
	}

	/**
	 * create makes a key only for a code that is null or undefined, so an empty one gets as far as
	 * this check.
	 */
	override validate({ code }: { code?: string }) {
		return code === "" ? "A wish needs a code" : undefined;
	}
}

class Wishes extends FirebaseCollection<Wish> {
	override get model() {
		return Wish;
	}

	override url() {
		return "/wishes";
	}

	get codes() {
		return this.pluck("code").join("");
	}
}

const shop = useShop();
let theirs: Database;
let wishes: Wishes;

beforeAll(async () => {
	const databaseURL = `${shop.address.replace("http", "ws")}?ns=shop`;
	// The name keeps this app apart from Firebase's default app.
	theirs = getDatabase(initializeApp({ databaseURL }, "theirs"));
	await openClient({ databaseURL });
});

beforeEach(async () => {
	await fill("abcdefg");
	wishes = new Wishes();
});

// Without this the old list would go on following /wishes while the next test fills it.
afterEach(() => wishes.releaseFirebase());

/**
 * Replaces the whole place, so nothing is left of an earlier test. "ab" becomes { a: { code: "a"
 * }, b: { code: "b" } }.
 */
function fill(codes: string): Promise<void> {
	const values = [...codes].map((code) => [code, { code }]);
	return set(ref(theirs, "/wishes"), Object.fromEntries(values));
}

function fetch(options: ListFetchOptions = {}): Promise<void> {
	return new Promise((resolve, reject) =>
		wishes.fetch({
			...options,
			success: () => resolve(),
			error: (_list, error) => reject(error),
		}),
	);
}

/**
 * Keeps the arguments as an array, so a test also sees how many there were: four after a page was
 * read, three when there was nothing to load.
 */
function loadMore(list = wishes): Promise<unknown[]> {
	return new Promise((resolve) =>
		list.loadMore((...answer) => resolve(answer)),
	);
}

test.each([
	["asc", true, ["abc", "abcdef", "abcdefg"]],
	["desc", true, ["gfe", "gfedcb", "gfedcba"]],
	["asc", false, ["abc", "abcdef", "abcdefg"]],
	["desc", false, ["gfe", "gfedcb", "gfedcba"]],
] as const)(
	"a list loads page after page in %s order (bind: %s)",
	async (order, bind, pages) => {
		await fetch({ order, bind, pageSize: 3 });
		expect(wishes.codes).toBe(pages[0]);
		// Asks for four items from c on. c is already in the list, so d, e and f count as 3 added
		// to the previous 3, and a full page means there may be more.
		expect(await loadMore()).toEqual([null, true, 3, 3]);
		expect(wishes.codes).toBe(pages[1]);
		// Only g is new, and 1 is less than the page size, so the next call answers without
		// reading.
		expect(await loadMore()).toEqual([null, false, 1, 6]);
		expect(wishes.codes).toBe(pages[2]);
		expect(await loadMore()).toEqual([null, false, 0]);
	},
);

test("a list that was fetched without a page size has no more to load", async () => {
	await fetch();
	expect(wishes.codes).toBe("abcdefg");
	expect(await loadMore()).toEqual([null, false, 0]);
});

test("a list that is fetched again while a page loads still has more pages", async () => {
	await fetch({ pageSize: 3 });
	// The page starts first, and the fetch then replaces the list's last query. The page's late
	// answer must not touch moreToLoad, or too low a count would end the paging.
	await Promise.all([loadMore(), fetch({ pageSize: 3 })]);
	expect(await loadMore()).toEqual([null, true, 3, 3]);
});

test("a list follows added, changed and removed items", async () => {
	const events = vi.fn();
	await fetch({ order: "desc", pageSize: 3 });
	wishes.on("add remove change", (wish) => events(wish.id));
	// One write adds two items and changes a third. The list stays three long, so h and i push out
	// f and e.
	await update(ref(theirs, "/wishes"), {
		h: { code: "h" },
		i: { code: "i" },
		"g/note": "red",
	});
	await vi.waitFor(() => expect(wishes.codes).toBe("ihg"));
	expect(wishes.get("g").get("note")).toBe("red");
	// The gap that h leaves is filled from the database, which brings f back.
	await remove(ref(theirs, "/wishes/h"));
	await vi.waitFor(() => expect(wishes.codes).toBe("igf"));
	const { length } = events.mock.calls;

	await fetch({ order: "desc", pageSize: 3 });
	// Fetching the same three items again must not report them as added, removed or changed.
	expect(events).toHaveBeenCalledTimes(length);
	await update(ref(theirs, "/wishes"), { j: { code: "j" } });
	await vi.waitFor(() => expect(wishes.codes).toBe("jig"));
});

test("a list that is released between two changes ignores the second", async () => {
	await fetch();
	// Both items come from one write. The release happens while h is being added, so i must be
	// skipped although it may already have been received.
	wishes.on("add", () => wishes.releaseFirebase());
	const news = { h: { code: "h" }, i: { code: "i" } };
	await update(ref(theirs, "/wishes"), news);
	await vi.waitFor(() => expect(wishes.codes).toBe("abcdefgh"));
});

// The counts are the seven items plus the new one, the seven alone, and only the new one in a list
// that was never fetched.
test.each([
	["that follows the database gets it from there", {}, 8],
	["that was read once leaves it out", { bind: false }, 7],
	["that wasn't read takes it at once", undefined, 1],
])("a new item is written once, and a list %s", async (_, options, count) => {
	if (options) await fetch(options);
	const created = await new Promise<Wish>((success, error) =>
		wishes.create({ code: undefined, note: "new" }, { success, error }),
	);
	await vi.waitFor(() => expect(wishes).toHaveLength(count));
	const all = new Wishes();
	await new Promise((success) => all.fetch({ bind: false, success }));
	// Eight items in a fresh list show that the new one was stored exactly once.
	expect(all).toHaveLength(8);
	expect(all.get(created.id).attributes).toEqual({
		code: created.id,
		note: "new",
		created: expect.any(Number),
		modified: expect.any(Number),
	});
});

test("a list can write its items without their times", async () => {
	const plain = new Wishes([], { created: false, modified: false });
	await new Promise((success) => plain.create({ code: "x" }, { success }));
	expect(plain.toJSON()).toEqual([{ code: "x" }]);
});

test("an item that isn't valid isn't written", () => {
	// An unfetched list adds a created item itself, so the length shows that the check comes
	// before the adding.
	expect(wishes.create({ code: "" })).toBe(false);
	expect(wishes).toHaveLength(0);
});

test("a copy loads the next page, and doesn't follow the database", async () => {
	await fetch({ pageSize: 6 });
	const copy = wishes.clone();
	await remove(ref(theirs, "/wishes/a"));
	await vi.waitFor(() => expect(wishes.codes).toBe("bcdefg"));
	expect(copy.codes).toBe("abcdef");
	// The copy took over the last query, so it can go on from f and finds g. This load makes it
	// follow the database, and so it needs its own release.
	expect(await loadMore(copy)).toEqual([null, false, 1, 6]);
	copy.releaseFirebase();
});
