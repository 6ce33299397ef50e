/*
 * Plays visits to a test shop and checks when a customer's number is asked for, kept, replaced or
 * refused. A new visit begins before each test, and the record of calls is emptied. The tests then
 * move the clock by hand, because a request first waits on timers.
 */
import context from "ambientbox";
import { beforeEach, expect, test, vi } from "vitest";
import { StoreVisit, useStores } from "../../../../tests/support/StoreVisit";

const shop = useStores();
let visit: StoreVisit;

beforeEach(async () => {
	vi.setSystemTime(new Date("2026-03-03T16:00"));
	visit = await StoreVisit.begin(shop);
	await shop.forgetCalls();
});

async function countAsked(): Promise<number> {
	const calls = await shop.calls();
	return calls.filter(({ path }) => path.endsWith("/picking/id")).length;
}

async function enter(storeId: string): Promise<string | undefined> {
	visit.enter(storeId);
	// A second covers the 50 ms wait of a request and the second try 100 ms later.
	await visit.pass(1000);
	return context.models.pickingId?.get("pickingId");
}

test("each store is asked for a number once a day", async () => {
	const first = await enter("1001");
	expect(context.models.pickingId?.getDeviceToken()).toBe(
		`2026-03-03-1001-${first}`,
	);
	visit.leave();
	await visit.pass(1000);
	expect(await enter("1009")).toBeDefined();
	visit.leave();
	await visit.pass(1000);
	expect(await enter("1001")).toBe(first);
	// One call for 1001 and one for 1009; the return to 1001 was served with the number kept on
	// the device.
	expect(await countAsked()).toBe(2);

	vi.setSystemTime(new Date("2026-03-04T10:00"));
	visit.start();
	expect(await enter("1001")).not.toBe(first);
	expect(await countAsked()).toBe(3);
});

test("when two calls come at once only the last one is answered, and outside of a store with an error", async () => {
	await enter("1001");
	const answers: unknown[] = [];
	const { pickingId } = context.models;
	pickingId?.request(() => answers.push("first"));
	// 20 ms is less than the 50 ms a request waits, so the second call replaces the first, and
	// "first" is never pushed.
	await vi.advanceTimersByTimeAsync(20);
	pickingId?.request((_error, number) => answers.push(number));
	await visit.pass(1000);
	expect(answers).toEqual([pickingId?.get("pickingId")]);

	visit.leave();
	await visit.pass(1000);
	// Without a store, sync tries once more after 100 ms and then fails, so the error comes about
	// 150 ms after the call.
	pickingId?.request((error) => answers.push(String(error)));
	await visit.pass(1000);
	const text = "Error: An error occurred while requesting your number.";
	expect(answers.at(-1)).toBe(text);
});

test("the number stays when the same customer signs in again, and another customer gets a new one", async () => {
	const first = await enter("1001");
	const { localPendingProductsPicking: pending } = context.collections;
	await Promise.all([visit.add("62213030000414"), visit.pass(1000)]);
	const signIn = async (id: string) => {
		// The logout names customer 1 each time, so the id at login alone decides whether the same
		// customer is back.
		context.pubsub.trigger("auth:logout", { id: "1" });
		context.pubsub.trigger("auth:login", { id });
		await visit.pass(1000);
	};
	await signIn("1");
	expect(visit.read().number).toBe(first);
	expect(pending?.length).toBe(1);
	await signIn("2");
	expect(visit.read().number).toMatch(/^\d+$/);
	expect(visit.read().number).not.toBe(first);
	expect(pending?.length).toBe(0);
	expect(JSON.stringify(localStorage)).not.toContain("62213030000414");
});

test("a number that comes too late, in another store, is dropped", async () => {
	await shop.misbehave({ path: "/picking/id", delayMs: 300 });
	visit.enter("1001");
	// The request leaves after 50 ms at the earliest and is answered 300 ms later, so at 300 ms
	// the answer is still on its way.
	await vi.advanceTimersByTimeAsync(300);
	visit.leave();
	await vi.advanceTimersByTimeAsync(300);
	const number = await enter("1009");
	await visit.pass(1000);
	expect(visit.read().number).toBe(number);
	expect(context.settings.get("storepicking:1009:pickingId")).toBe(number);
});

test("an answer without a number is a failure, and the strip asks again", async () => {
	// The call itself succeeds, but sync turns an answer with an empty number into an error and
	// keeps nothing.
	await shop.misbehave({ path: "/picking/id", body: { pickingId: null } });
	expect(await enter("1001")).toBeUndefined();
	expect(visit.read().number).toBe("");
	visit.tap(".js-button-repeat-request");
	await vi.waitFor(() => expect(visit.read().number).toMatch(/^\d+$/));
});
