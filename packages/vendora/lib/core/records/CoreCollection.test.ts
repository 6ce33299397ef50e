/*
 * Checks how a list loads its pages and which answers it accepts when requests overlap, fail or
 * lack the list. `shop.misbehave` sets up the answers, `fetch` and `loadMore` turn the callbacks
 * into promises, and `pagesAskedFor` shows which requests were really sent. The order in which
 * answers are set up matters, since overlapping requests take them in turn.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";
import { answerOf } from "../requests/promises";
import CoreCollection, { type PageData } from "./CoreCollection";

class Coats extends CoreCollection {
	override url() {
		return `${this.composeBaseURL()}/coats`;
	}
}

const shop = useApp();
let coats: Coats;

beforeEach(async () => {
	// The renamed page size is why `pagesAskedFor` reads `size` from the query.
	coats = new Coats([], { pageSizeName: "size" });
	await shop.forgetCalls();
});

/** Makes the shop's next answer: `count` coats with new ids. */
let sent = 0;
/**
 * Ids go on counting across calls, so no item merges with an earlier one by accident.
 */
const answerWith = (count: number, delayMs = 0) =>
	shop.misbehave({
		path: "/coats",
		delayMs,
		body: Array.from({ length: count }, () => ({ id: ++sent })),
	});

const fetch = (data?: PageData) =>
	new Promise((success, error) => coats.fetch({ data, success, error }));

/**
 * Resolves with all arguments of the callback, so the tests also see how many there were: error,
 * whether there may be more, items added, and the count before.
 */
const loadMore = () =>
	new Promise((resolve) => coats.loadMore((...answer) => resolve(answer)));

async function pagesAskedFor() {
	const calls = await shop.calls();
	return calls
		.filter(({ path }) => path.endsWith("/coats"))
		.map(({ query: { currentPage, size } }) => [currentPage, size].join());
}

test("a list grows page by page until one isn't full", async () => {
	await answerWith(20);
	await fetch({ currentPage: 0, pageSize: 20 });
	expect(coats.previousFetchData).toEqual({ currentPage: 0, pageSize: 20 });
	await answerWith(20);
	expect(await loadMore()).toEqual([null, true, 20, 20]);
	await answerWith(7);
	expect(await loadMore()).toEqual([null, false, 7, 40]);
	// The page of 7 was the last, so this call sends no request and leaves out the previous count.
	expect(await loadMore()).toEqual([null, false, 0]);
	expect(coats).toHaveLength(47);
	expect(await pagesAskedFor()).toEqual(["0,20", "1,20", "2,20"]);

	// Without a page size the list can't tell whether a page was full, so it goes on assuming that
	// there is more.
	await answerWith(1);
	await fetch();
	expect(coats.moreToLoad).toBe(true);
});

test("an item that the shop has moved from one page to the next stands in the list once", async () => {
	await answerWith(20);
	await fetch({ currentPage: 0, pageSize: 20 });
	// The second page begins with the last item of the first. The other 19 get the ids "new0" to
	// "new18", so 20 received items add only 19.
	const nineteenNew = [coats.at(19).id, ...Array(19).keys()];
	await shop.misbehave({
		path: "/coats",
		body: nineteenNew.map((id, index) => ({ id: index ? `new${id}` : id })),
	});
	expect(await loadMore()).toEqual([null, true, 19, 20]);
	await answerWith(7);
	// The next page comes from the 40 items that the loaded pages cover. Counting the 39 in the
	// list would give floor(39 / 20) = 1 and ask for the same page again.
	expect(await loadMore()).toEqual([null, false, 7, 39]);
	expect(await pagesAskedFor()).toEqual(["0,20", "1,20", "2,20"]);
});

test("a first page that isn't full is the only one", async () => {
	await answerWith(7);
	await fetch({ currentPage: 0, pageSize: 20 });
	expect(await loadMore()).toEqual([null, false, 0]);
	expect(await pagesAskedFor()).toEqual(["0,20"]);
});

test("a page that fails can be asked for again", async () => {
	await answerWith(20);
	await fetch();
	await shop.misbehave({ path: "/coats", body: "no JSON" });
	expect(await loadMore()).toEqual([expect.objectContaining({ status: 200 })]);
	expect(coats.fetching).toBe(false);
	await answerWith(3);
	// The failed page didn't move the list's reach, so the same page is asked for again.
	expect(await loadMore()).toEqual([null, false, 3, 20]);
});

test('`fetching` is false when "sync" is raised', async () => {
	await answerWith(1);
	const fetching = vi.fn(() => [coats.fetching, coats.fetched]);
	coats.once("sync", fetching);
	await fetch();
	await vi.waitFor(() => expect(fetching).toHaveReturnedWith([false, true]));
});

test("a page of the former order is dropped, and the next one continues the new order", async () => {
	await answerWith(20);
	await fetch({ sort: "price" });
	await answerWith(20, 100);
	await answerWith(20);
	// This page takes the delayed answer. By the time it arrives, a newer fetch from the start has
	// begun, so the page ends as cancelled instead of being mixed into the new order.
	const page = loadMore();
	await fetch({ sort: "name" });
	const ids = coats.pluck("id");
	expect(await page).toEqual([{ status: 0, statusText: "abort" }]);
	expect(coats.pluck("id")).toEqual(ids);
	expect(coats.fetching).toBe(false);
	await answerWith(20);
	expect(await loadMore()).toEqual([null, true, 20, 20]);
	expect((await pagesAskedFor()).at(-1)).toBe("1,20");
});

test("while the list is read again from the start, no further page is loaded, which would leave a gap", async () => {
	await answerWith(20);
	await fetch({ currentPage: 0, pageSize: 20 });
	await answerWith(20, 100);
	const isRead = fetch({ currentPage: 0, pageSize: 20 });
	// The new first page isn't shown yet, so nothing is requested; true tells the caller to try
	// again later.
	expect(await loadMore()).toEqual([null, true, 0]);
	await isRead;
	await answerWith(3);
	expect(await loadMore()).toEqual([null, false, 3, 20]);
	expect(await pagesAskedFor()).toEqual(["0,20", "0,20", "1,20"]);
});

test("when the customer changes the order twice, the list has the last one", async () => {
	await shop.misbehave({ path: "/slow", delayMs: 200, body: [{ id: "old" }] });
	const former = new Promise((success) =>
		coats.fetch({ url: `${coats.url()}/slow`, success }),
	);
	await answerWith(2);
	await fetch({ sort: "name" });
	// The overtaken fetch still calls its `success`, so this resolves although its answer is
	// dropped.
	await former;
	expect(coats).toHaveLength(2);
});

class Hats extends Coats {
	override get contentNames() {
		return ["hats"];
	}

	override parse(answer?: { hats?: unknown[] }) {
		return answer?.hats ?? [];
	}
}

test.each<[answer: string, body: unknown, length: number]>([
	["no list", {}, 1],
	["null", "null", 0],
	["null in the place of the list", { hats: null }, 0],
	["an empty list", { hats: [] }, 0],
])(
	"%s: only an answer without the list is a failure",
	async (_name, body, length) => {
		// The item put in beforehand shows the difference: a failure leaves it there (length 1),
		// while an accepted empty answer removes it (length 0).
		const hats = new Hats([{ id: 1 }]);
		await shop.misbehave({ path: "/coats", body });
		const request = answerOf((done) =>
			hats.fetch({
				success: () => done(),
				error: (_list, failure) => done(failure),
			}),
		);
		if (length)
			await expect(request).rejects.toMatchObject({ statusText: "no content" });
		else await request;
		expect(hats).toHaveLength(length);
		// Only an accepted answer marks the list as fetched.
		expect(hats.fetched).toBe(length === 0);
	},
);
