/*
 * Sends requests of records to a test shop, and checks how they get their tokens, when they are
 * sent again, how they are cancelled, and what signs a customer out. A test typically signs in,
 * plans mishaps with `misbehave`, starts requests with `ask`, and compares the outcomes with the
 * calls that reached the shop. `forgetCalls` has to follow the sign-in, so that the sign-in's own
 * calls aren't counted. The state of the sign-in lies in `context.auth`, and `onLogout` counts how
 * often it ended.
 */
import context from "ambientbox";
import { utils } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { restartSignIn, signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import CoreModel from "../records/CoreModel";
import { judge } from "./failures";

const EMAIL = "giulia.ferri@calvory.example";
const HOUR_MS = 3_600_000;

const shop = useApp({ restart: true });
const onLogout = vi.fn();

beforeEach(async () => {
	onLogout.mockClear();
	context.auth.on("logout", onLogout);
	await shop.forgetCalls();
});

afterEach(() => {
	vi.useRealTimers();
});

/** Giulia's record, which no other customer may read. */
class Account extends CoreModel {
	override url() {
		return `${this.composeBaseURL()}/users/${EMAIL}`;
	}

	/**
	 * The test of the query overrides `lang` and expects `fields` unchanged.
	 */
	override params() {
		return { fields: "FULL", lang: "es" };
	}
}

/**
 * Starts requests at the same time. Returns how each one ended, and how often its handlers
 * were called.
 */
async function ask(count = 10) {
	const answers = Array.from({ length: count }, () => vi.fn());
	for (const answer of answers) {
		new Account().fetch({
			success: () => answer("ok"),
			error: (_account, failure) => answer(failure.status),
		});
	}
	// All requests must have ended before the outcomes are read, since they can end in any order.
	await vi.waitFor(() => {
		for (const answer of answers) expect(answer).toHaveBeenCalled();
	});
	// Leaves time for a handler that is wrongly called twice. Its outcome would then read "ok,ok"
	// instead of "ok", and the comparison would fail.
	await new Promise((resolve) => setTimeout(resolve, 20));
	return answers.map(({ mock }) => mock.calls.flat().join());
}

/** How often the shop was asked for each of its endpoints. */
async function countCalls() {
	const counts: Record<string, number> = {};
	for (const { path } of await shop.calls()) {
		// Cuts off all that comes before the last "/auth" or "/users", so that the names don't
		// depend on the base address: "/x/auth/token/refresh" becomes "auth/token/refresh".
		const name = path.replace(/.*\/(?=auth|users)/, "");
		counts[name] = (counts[name] ?? 0) + 1;
	}
	return counts;
}

const all = (outcome: string | number) => Array(10).fill(String(outcome));
const account = `users/${EMAIL}`;
const lost = { status: 404, body: "<html>No route</html>" };

test("requests that start together without a token share one", async () => {
	// A guest may not read the record, but their token is good.
	expect(await ask()).toEqual(all(403));
	expect(await countCalls()).toEqual({
		"auth/anonymous_token": 1,
		[account]: 10,
	});
});

test("the values of a query come in their order, and the last one of a name counts", async () => {
	await signIn();
	await shop.forgetCalls();
	new Account().fetch({ params: { page: "a b&c", lang: "it" } });
	// `fetch` isn't awaited here, so the calls are read again and again until the request has
	// reached the shop.
	const [call] = await vi.waitFor(async () => {
		const calls = await shop.calls();
		expect(calls).toHaveLength(1);
		return calls;
	});
	// `lang` stands first although its value "it" comes from the request itself: a later value
	// replaces the earlier one, but keeps its place. jQuery adds `_`, a changing number that keeps
	// a GET out of the browser's cache.
	expect(Object.entries(call?.query ?? {})).toEqual([
		["lang", "it"],
		["app_version", env.version],
		["fields", "FULL"],
		["page", "a b&c"],
		["access_token", context.auth.authToken],
		["_", expect.any(String)],
	]);
});

test("a customer's records are never read from the browser's cache", async () => {
	await signIn();
	await shop.forgetCalls();
	expect(await ask(1)).toEqual(["ok"]);
	expect(await ask(1)).toEqual(["ok"]);
	expect(await countCalls()).toEqual({ [account]: 2 });
});

test("a guest's token that the shop refuses is replaced", async () => {
	// Gets the guest a token first, so that there is one to expire.
	await ask(1);
	await shop.forgetCalls();
	await shop.expireTokens();
	expect(await ask()).toEqual(all(403));
	// Ten requests are refused with the old token and sent again with the new one, which makes 20.
	// They share a single new token.
	expect(await countCalls()).toEqual({
		"auth/anonymous_token": 1,
		[account]: 20,
	});
	expect(onLogout).not.toHaveBeenCalled();
});

test("a customer whose token expires early stays signed in, and loses no request", async () => {
	await signIn();
	await shop.forgetCalls();
	await shop.expireTokens();
	expect(await ask()).toEqual(all("ok"));
	// As with the guest, 20 calls are ten refusals and ten repeats, but here the customer's own
	// token is renewed, once for all of them.
	expect(await countCalls()).toEqual({
		"auth/token/refresh": 1,
		[account]: 20,
	});
	expect(onLogout).not.toHaveBeenCalled();
});

test("a change that was refused because of its token is sent again with a new one", async () => {
	await signIn();
	await shop.forgetCalls();
	// The two plans are used up in turn: the first attempt to save is refused, and the repeat gets
	// the record with the town.
	await shop.misbehave({ path: account, status: 401, body: {} });
	await shop.misbehave({ path: account, body: { town: "Bologna" } });
	const saved = await new Promise((success, error) =>
		new Account().save(null, { success, error }),
	);
	expect(saved).toMatchObject({ attributes: { town: "Bologna" } });
	expect(await countCalls()).toEqual({ "auth/token/refresh": 1, [account]: 2 });
	expect(onLogout).not.toHaveBeenCalled();
});

test("at a start, a token that a gateway refuses without a status is renewed", async () => {
	await signIn();
	restartSignIn();
	await shop.expireTokens();
	await shop.forgetCalls();
	// The 20 mishaps cover two attempts of each of the ten requests. The third attempts succeed
	// with the renewed token, so the shop counts 30.
	await shop.misbehave({ path: account, hideError: true, times: 20 });
	expect(await ask()).toEqual(all("ok"));
	expect(await countCalls()).toMatchObject({
		"auth/token/refresh": 1,
		[account]: 30,
	});
});

test("a change without a status isn't sent again", async () => {
	await signIn();
	restartSignIn();
	await shop.forgetCalls();
	await shop.misbehave({ path: account, drop: true });
	// The promise's first function is called `error` here, so the promise resolves when the save
	// fails. A save that succeeded would leave the test waiting.
	await new Promise((error) => new Account().save(null, { error }));
	expect(await countCalls()).toEqual({ [account]: 1 });
});

test.each([
	["for a moment", "ok", {}],
	["for longer", 0, { path: "/anonymous_token", drop: true, times: 99 }],
])(
	"when the line breaks %s at the start, no token is renewed, because the answer could get lost",
	async (_, outcome, mishap) => {
		await signIn();
		restartSignIn();
		await shop.forgetCalls();
		// Ten drops hit the first attempt of each request. In the second case the call for a
		// guest's token, with which the app checks the line, is dropped as well, so the requests
		// end with the status 0.
		await shop.misbehave({ path: account, drop: true, times: 10 });
		await shop.misbehave(mishap);
		expect(await ask()).toEqual(all(outcome));
		expect(await countCalls()).not.toHaveProperty("auth/token/refresh");
	},
);

test("the page of a hotel's network doesn't sign the customer out", async () => {
	await signIn();
	const page = { status: 401, body: "<html>Hotel Wi-Fi</html>" };
	await shop.misbehave({ path: account, ...page });
	expect(await ask(1)).toEqual(["401"]);
	// A date in the past makes the token look expired, so the next request has to renew it first.
	context.auth.authTokenExpiresIn = new Date(0);
	await shop.misbehave({ path: "/auth/token/refresh", ...page });
	expect(await ask(1)).toEqual(["401"]);
	// The planned pages are used up, and the renewal that failed before now succeeds with the same
	// sign-in.
	expect(await ask(1)).toEqual(["ok"]);
	expect(onLogout).not.toHaveBeenCalled();
});

// With the clock set on, the token looks expired and is renewed once before the ten requests go
// out. With the clock set back, it looks valid and is used as it is.
test.each([
	["on", HOUR_MS + 1, { "auth/token/refresh": 1, [account]: 10 }],
	["back", -HOUR_MS, { [account]: 10 }],
])(
	"a clock that is set an hour %s doesn't sign the customer out",
	async (_, shift, calls) => {
		await signIn();
		await shop.forgetCalls();
		// Only `Date` is faked, because `ask` waits for a real `setTimeout` that would otherwise
		// never fire.
		vi.useFakeTimers({ toFake: ["Date"], now: Date.now() + shift });
		expect(await ask()).toEqual(all("ok"));
		expect(await countCalls()).toEqual(calls);
		expect(context.auth.isLoggedIn()).toBe(true);
	},
);

test.each([
	["customer", 1],
	["guest", 0],
])(
	"a request of a %s that is refused with a new token, too, isn't sent a third time",
	async (who, logouts) => {
		if (who === "customer") await signIn();
		await shop.forgetCalls();
		await shop.misbehave({ path: account, status: 401, body: {}, times: 2 });
		const isLoggedIn = vi.fn(() => context.auth.isLoggedIn());
		// The handler itself asks for the state, so the sign-in must already have ended when the
		// caller learns of the failure.
		new Account().fetch({ error: isLoggedIn });
		await vi.waitFor(() => expect(isLoggedIn).toHaveReturnedWith(false));
		expect(await countCalls()).toMatchObject({ [account]: 2 });
		// A guest has no session that could end, so no logout is raised for one.
		expect(onLogout).toHaveBeenCalledTimes(logouts);
	},
);

test.each([
	["with a list of errors", 400, { errors: [{ type: "InvalidGrantError" }] }],
	["without a description", 400, { error: "invalid_grant" }],
	["without a body", 401, ""],
	["because the account was closed", 410, { message: "Account closed" }],
])(
	"when the shop refuses %s to renew the token, the customer is signed out once",
	async (_form, status, body) => {
		await signIn();
		context.auth.authTokenExpiresIn = new Date(0);
		await shop.misbehave({ path: "/auth/token/refresh", status, body });
		// The ten requests wait for the same renewal, and each one gets the status with which it
		// was refused.
		expect(await ask()).toEqual(all(status));
		expect(onLogout).toHaveBeenCalledOnce();
		// The sign-out has to outlast a restart of the app, not just change the state in memory.
		restartSignIn();
		expect(context.auth.isLoggedIn()).toBe(false);
		expect(utils.getUserId()).toBe("anonymous");
	},
);

// The last column is what the waiting requests get. The status of the failed renewal is mostly
// passed on, but a 404 isn't: after a single one the requests still succeed, and after several
// they end with 502, or with 401 if it was a web page.
test.each([
	["a broken connection", { drop: true }, 0],
	["a page instead of JSON", { body: "<html>Hotel Wi-Fi</html>" }, 200],
	["an answer without a token", { body: {} }, 200],
	["a firewall's page", { status: 403, body: "<html>Blocked</html>" }, 403],
	["a shop that is down", { status: 503, body: {} }, 503],
	["a gateway that loses its way", { status: 404, body: {} }, "ok"],
	[
		"a gateway that finds no way for seconds",
		{ path: "", status: 404, body: {}, times: 3 },
		502,
	],
	// With the status 404, callers would believe that the cart is gone.
	["a web page with the status 404", { ...lost, times: 2 }, 401],
])(
	"%s when the token is renewed doesn't sign the customer out",
	async (_, mishap, status) => {
		await signIn();
		context.auth.authTokenExpiresIn = new Date(0);
		await shop.misbehave({ path: "/auth/token/refresh", ...mishap });
		expect(await ask()).toEqual(all(status));
		expect(onLogout).not.toHaveBeenCalled();
		// The mishaps are over, and the kept sign-in must still be good enough to renew the token.
		expect(await ask()).toEqual(all("ok"));
	},
);

test("a sign-in of an unknown kind ends when its token expires", async () => {
	await signIn();
	context.auth.loginType = "MYSPACE";
	context.auth.authTokenExpiresIn = new Date(0);
	expect(await ask()).toEqual(all(""));
	// Ten requests meet the expired token at the same time, yet the logout is raised once.
	expect(onLogout).toHaveBeenCalledOnce();
});

test("requests fail without a connection, and work when it is back", async () => {
	await signIn();
	await shop.close();
	expect(await ask()).toEqual(all(0));
	await shop.reopen();
	// No new sign-in is needed, because failures with the status 0 leave the session alone.
	expect(await ask()).toEqual(all("ok"));
});

test.each([
	["read", 30_000],
	["change", 60_000],
] as const)(
	"a %s that gets no answer ends after %i ms",
	async (kind, limit) => {
		await signIn();
		await shop.misbehave({ path: "/silence", delayMs: 1000 });
		// The timer has to be faked before the request starts, or its limit would run in real
		// time.
		vi.useFakeTimers({ toFake: ["setTimeout"] });
		const error = vi.fn();
		const options = { url: `${env.API_URL}/silence`, error };
		if (kind === "read") new Account().fetch(options);
		else new Account().save(null, options);
		// From here to the last check of `error` nothing is awaited, so the shop's late answer
		// can't come in between. One millisecond before the limit the request must still be open.
		vi.advanceTimersByTime(limit - 1);
		expect(error).not.toHaveBeenCalled();
		vi.advanceTimersByTime(1);
		expect(error).toHaveBeenCalledOnce();
		expect(context.auth.isLoggedIn()).toBe(true);
	},
);

test("a request can be cancelled by its label while it waits for its token", async () => {
	const error = vi.fn();
	new Account().fetch({ network: "account", error });
	// Nothing was awaited since `fetch`, so the request is still waiting for its token. The error
	// comes at once, within `close`.
	context.network.close("account");
	expect(error).toHaveBeenCalledOnce();
	expect(error.mock.lastCall?.[1]).toEqual({ status: 0, statusText: "abort" });
	await ask(1);
	// The one call belongs to `ask`. The cancelled request isn't sent after all when a token
	// arrives, and its handler isn't called again.
	expect(await countCalls()).toMatchObject({ [account]: 1 });
	expect(error).toHaveBeenCalledOnce();
});

test("a request can be cancelled while the app checks whether the shop can be reached", async () => {
	await signIn();
	restartSignIn();
	await shop.forgetCalls();
	// The dropped read makes the app check the line by asking for a guest's token. The delay of
	// that answer leaves time to cancel in the middle of the check.
	await shop.misbehave({ path: account, drop: true });
	await shop.misbehave({ path: "/anonymous_token", delayMs: 1000 });
	const error = vi.fn();
	new Account().fetch({ network: "account", error });
	await vi.waitFor(async () =>
		expect(await countCalls()).toHaveProperty("auth/anonymous_token"),
	);
	context.network.close("account");
	expect(error).toHaveBeenCalledOnce();
	expect(error.mock.lastCall?.[1]).toEqual({ status: 0, statusText: "abort" });
});

test("a record that is stored on the device sends no request", async () => {
	const sync = vi.fn();
	const settings = { local: true, url: "/settings" };
	utils.hybrisSync(sync, "read", settings, {});
	utils.hybrisSync(sync, "read", new Account(), { hybris: false });
	// Both ways lead to the given `sync`: a record marked `local` gets `cache: true` added, and
	// the option `hybris: false` is handed on unchanged.
	expect(sync.mock.calls).toEqual([
		["read", settings, { cache: true }],
		["read", expect.any(Account), { hybris: false }],
	]);
});

test("the answer to a personal request is dropped when the customer has signed out before it comes", async () => {
	await signIn();
	const answer = vi.fn();
	const ask = (options: object) =>
		new Account().fetch({
			...options,
			success: () => answer("ok"),
			error: (_account, failure) => answer(failure.statusText),
		});
	ask({});
	// The list of stores isn't personal, so its answer still counts after the logout, while the
	// account's answer ends as "abort".
	ask({ url: `${env.API_URL}/brands/QZ/countries/IT/stores` });
	context.auth.logout();
	await vi.waitFor(() => expect(answer).toHaveBeenCalledTimes(2));
	// Sorted, because the two answers can come in either order.
	expect(answer.mock.calls.flat().sort()).toEqual(["abort", "ok"]);
});

test("a request that guests may send, too, succeeds when the customer's session ends meanwhile", async () => {
	await signIn();
	context.auth.authTokenExpiresIn = new Date(0);
	const refusal = { status: 400, body: { errors: [] } };
	// The refused renewal ends the session, but the waiting request for the stores goes on and
	// gets its answer.
	await shop.misbehave({ path: "/auth/token/refresh", ...refusal });
	const url = `${env.API_URL}/brands/QZ/countries/IT/stores`;
	const stores = await new Promise((success, error) =>
		new Account().fetch({ url, success, error }),
	);
	expect(stores).toMatchObject({ attributes: { stores: expect.any(Array) } });
	expect(onLogout).toHaveBeenCalledOnce();
});

test("the customer gets a message when the session has ended, whatever request was sent", async () => {
	await signIn();
	// Two refusals are needed: after the first one the token is renewed and the request sent
	// again, and the second one ends the session.
	await shop.misbehave({ path: account, status: 401, body: {}, times: 2 });
	const raised = vi.fn();
	context.pubsub.on("error", raised);
	const error = vi.fn();
	new Account().fetch({ error });
	await vi.waitFor(() => expect(error).toHaveBeenCalledOnce());
	const words = "Your session has expired. Please log in again.";
	// The app's own message appears once, and the caller's error carries the same words.
	expect(raised).toHaveBeenCalledExactlyOnceWith(words);
	expect(error.mock.lastCall?.[1]).toMatchObject({
		message: words,
		status: 401,
	});
	// Otherwise callers would send the request again, as a guest.
	expect(judge(error.mock.lastCall?.[1])).toBe("refused");
	context.pubsub.off("error", raised);
});
