/*
 * Plays visits to a store on a fake clock, against a shop that the tests can make fail, delay or
 * lose its answers. Every test begins in store 1001 at 16:00 on the same day. Time moves only when
 * a test advances it, so an operation is started first and its result is read after the clock has
 * moved on.
 */
import context from "ambientbox";
import { create } from "classbin";
import { StorePickingController } from "shelfora";
import { beforeEach, expect, test, vi } from "vitest";
import { StoreVisit, useStores } from "../../../../tests/support/StoreVisit";

const DRESS = "62213030000414";
const OTHER = "62213030000415";

const shop = useStores();
let visit: StoreVisit;

beforeEach(async () => {
	vi.setSystemTime(new Date("2026-03-03T16:00"));
	visit = await StoreVisit.begin(shop);
	await enter("1001");
});

async function enter(storeId: string): Promise<void> {
	visit.enter(storeId);
	await visit.pass(1000);
}

/** Adds a size, and returns the error's text or the number of products in the list. */
async function add(sku: string): Promise<unknown> {
	// Not awaited yet: the answer can depend on timers that run only while the clock is advanced
	// below.
	const answer = visit.add(sku);
	await visit.pass(2000);
	const error = await answer;
	return error instanceof Error ? error.message : read().length;
}

function read(): unknown[] {
	const { localPendingProductsPicking } = context.collections;
	// Reading also applies the expiry, since `fetch` empties a list of another store or day.
	localPendingProductsPicking?.fetch();
	return localPendingProductsPicking?.pluck("sku") ?? [];
}

test("a size is in the list once, and can't be requested twice on one day", async () => {
	expect(await add(DRESS)).toBe(1);
	// The second time updates the waiting record, so the length stays 1.
	expect(await add(DRESS)).toBe(1);
	expect(await add("62213030000999")).toBe("Product not found");
	await visit.ask();
	expect(read()).toEqual([]);
	// The request moved the size to today's requested ones, where `checkProduct` finds it.
	expect(await add(DRESS)).toMatch(/already/);
	expect(await add(OTHER)).toBe(1);
	vi.setSystemTime(new Date("2026-03-04T10:00"));
	visit.start();
	await enter("1001");
	// On the next day the requested ones have expired too, so the size is accepted again.
	expect(await add(DRESS)).toBe(1);
});

// The rows are another store, the next day, and four hours later on the same day; only the last
// keeps the size.
test.each([
	["1009", "2026-03-03T16:00", []],
	["1001", "2026-03-04T10:00", []],
	["1001", "2026-03-03T20:00", [DRESS]],
])(
	"the list belongs to one store and one day: in %s on %s",
	async (storeId, time, left) => {
		await add(DRESS);
		visit.leave();
		await visit.pass(1000);
		vi.setSystemTime(new Date(time));
		visit.start();
		await enter(storeId);
		expect(read()).toEqual(left);
	},
);

test("the strip shows a request also when the store's list can't be read, and not in another store", async () => {
	await add(DRESS);
	await shop.misbehave({ method: "GET", status: 500, times: 3 });
	await visit.ask();
	const { number, message } = visit.read();
	expect(number).not.toBe("");
	expect(message).toMatch(/^1 product requested/);
	await shop.behave();
	visit.leave();
	await visit.pass(1000);
	// The new number is held back for 60 seconds and read after one, so nothing of the old store
	// may show meanwhile.
	await shop.misbehave({ path: "/picking/id", delayMs: 60_000 });
	visit.enter("1009");
	await vi.advanceTimersByTimeAsync(1000);
	expect(visit.read()).toEqual({
		number: "",
		message: "Your number is on its way.",
	});
	await shop.behave();
	await visit.pass(1000);
});

test("a size on the screen can be added without a connection", async () => {
	const model = create("Product", { code: "6221303000041" });
	model.sizeVariants.add({ sku: DRESS, size: "42" });
	// The lookup now fails, and the size is described from the product on the screen, which has a
	// variant with this SKU.
	await shop.close();
	const done = vi.fn();
	StorePickingController.addProduct({ sku: DRESS, model }, done);
	await visit.pass(12_000);
	await shop.reopen();
	expect(done).toHaveBeenCalledExactlyOnceWith();
	expect(read()).toEqual([DRESS]);
});

test("a request whose answer is lost is found in the store's list after a restart", async () => {
	await add(DRESS);
	await shop.misbehave({ method: "POST", loseAnswer: true });
	// The store's list can't confirm the request either, so the size has to stay in the waiting
	// list.
	await shop.misbehave({ method: "GET", drop: true, times: 9 });
	await visit.ask();
	expect(read()).toEqual([DRESS]);
	await shop.behave();
	// Now the store's list can be read. It names a request that wasn't known before sending, which
	// moves the size out.
	visit.start();
	await visit.pass(3000);
	expect(read()).toEqual([]);
});
