/*
 * Checks against a test shop when `whenFetched` asks again for a list and when it gives up. A test
 * plans the shop's answers with `misbehave`, may start a fetch of its own, and then waits through
 * `wait`, which turns the callback into a promise. List and plans are renewed before each test, so
 * the counted requests belong to one test.
 */
import { beforeEach, expect, test } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";
import { answerOf } from "../requests/promises";
import CoreCollection from "./CoreCollection";
import { whenFetched } from "./whenFetched";

class Coats extends CoreCollection {
	override url() {
		return `${this.composeBaseURL()}/coats`;
	}
}

const shop = useApp();
let coats: Coats;

beforeEach(async () => {
	coats = new Coats();
	await shop.behave();
	await shop.forgetCalls();
});

const wait = () => answerOf((done) => whenFetched(coats, done));

async function countRequests() {
	const calls = await shop.calls();
	return calls.filter(({ path }) => path.endsWith("/coats")).length;
}

test("a list whose answer got lost is fetched once more, even if several callers wait for it", async () => {
	await shop.misbehave({ path: "/coats", times: 1, status: 500 });
	await shop.misbehave({ path: "/coats", body: [{ id: 1 }] });
	coats.fetch();
	// Both callers hear of the 500. The first one sends the second request, and the other finds
	// `fetching` set and just listens.
	await Promise.all([wait(), wait()]);
	expect(coats).toHaveLength(1);
	// The list has `fetched` set by now, so this call ends without a third request.
	await wait();
	expect(await countRequests()).toBe(2);
});

test("the callers get the failure when the second request fails, too", async () => {
	// A third failure stays unused: the second one goes straight to the callers.
	await shop.misbehave({ path: "/coats", times: 3, status: 500 });
	coats.fetch();
	await expect(wait()).rejects.toMatchObject({ status: 500 });
	expect(await countRequests()).toBe(2);
});

test("a list that was never fetched is fetched", async () => {
	await shop.misbehave({ path: "/coats", body: [{ id: 1 }] });
	await wait();
	expect(coats).toHaveLength(1);
});

test("a request that was cancelled isn't sent again", async () => {
	await shop.misbehave({ path: "/coats", delayMs: 1000, body: [] });
	const request = coats.fetch();
	const waiting = wait();
	// `wait` must be listening before the abort, or it would miss the event and fetch again.
	request.abort();
	await expect(waiting).rejects.toMatchObject({ statusText: "abort" });
	expect(coats.fetching).toBe(false);
});

test("a request without an answer isn't sent again, because the customer has waited long enough", async () => {
	await shop.misbehave({ path: "/coats", delayMs: 1000, body: [] });
	// The limit of 100 ms ends the request long before the answer, which takes 1000 ms.
	coats.fetch({ timeout: 100 });
	await expect(wait()).rejects.toMatchObject({ statusText: "timeout" });
	expect(await countRequests()).toBe(1);
});
