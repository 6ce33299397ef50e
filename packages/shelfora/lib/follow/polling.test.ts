/*
 * Counts the reads of the list that reach the test store while time passes, to hold the polling to
 * one shared schedule.
 */
import context from "ambientbox";
import { beforeEach, expect, test, vi } from "vitest";
import { StoreVisit, useStores } from "../../../../tests/support/StoreVisit";
import { startCheckRequestPickingId } from "./polling";

const MINUTE_MS = 60_000;

const shop = useStores();
let visit: StoreVisit;

beforeEach(async () => {
	// The two hours or so that pass here stay clear of midnight, when a new number would be
	// requested instead of a read.
	vi.setSystemTime(new Date("2026-03-03T16:00"));
	visit = await StoreVisit.begin(shop);
	await shop.forgetCalls();
});

/** Lets time pass, and returns how often the app has read the list from the store. */
async function countPolls(minutes: number): Promise<number> {
	await shop.forgetCalls();
	for (let passed = 0; passed < minutes; passed++) await visit.pass(MINUTE_MS);
	const calls = await shop.calls();
	return calls.filter(({ path }) => /picking\/\d+$/.test(path)).length;
}

test("in a store the list is read every two minutes, however often it is started, and outside never", async () => {
	visit.enter("1001");
	// Lets the immediate first read happen before the counting begins.
	await visit.pass(1000);
	expect(await countPolls(60)).toBe(30);
	await visit.ask();
	// A timer is already set, so further starts return early and 20 minutes still give 10 reads.
	startCheckRequestPickingId();
	context.pubsub.trigger("in:locator", "1001");
	await visit.pass(1000);
	expect(await countPolls(20)).toBe(10);
	visit.leave();
	await visit.pass(1000);
	// This start does set a timer, but it finds no store and stops before reading.
	startCheckRequestPickingId();
	expect(await countPolls(20)).toBe(0);
});
