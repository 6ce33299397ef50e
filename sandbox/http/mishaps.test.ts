/*
 * These tests plan mishaps in a running sandbox, send real HTTP requests to its gateway, and
 * compare what the client sees with what the shop has done. A planned mishap stays until a request
 * that matches it arrives, so the order of `add` and the requests decides which one is hit. Where
 * it matters whether the shop acted, a counting endpoint is added and its count is read directly.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Sandbox } from "../sandbox";

let sandbox: Sandbox;

// Port 0 lets the system choose a free port. A new sandbox for each test keeps planned mishaps,
// recorded calls and stored answers from reaching the next one.
beforeEach(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
});

afterEach(() => sandbox.stop());

/**
 * Sends no token. The tests expect status 404 for such a request when no mishap takes it.
 */
function ask(path: string): Promise<Response> {
	return fetch(`${sandbox.address}${sandbox.gateway.path}${path}`);
}

test("a mishap happens once, to the request that it names", async () => {
	sandbox.mishaps.add({ path: "/carts", status: 503, body: { errors: [] } });
	expect((await ask("/orders")).status).toBe(404);

	const failed = await ask("/carts?lang=it");
	expect(failed.status).toBe(503);
	expect(await failed.json()).toEqual({ errors: [] });
	expect((await ask("/carts")).status).toBe(404);
});

test("an answer can be late, can be something else than JSON, and can be missing", async () => {
	sandbox.mishaps.add({ delayMs: 80, body: "<h1>Back soon</h1>" });
	const start = performance.now();
	expect(await (await ask("/carts")).text()).toBe("<h1>Back soon</h1>");
	expect(performance.now() - start).toBeGreaterThan(75);

	// Ten minutes is far beyond the test's time limit, so the answer can only come because `clear`
	// ends the wait.
	sandbox.mishaps.add({ delayMs: 600_000, body: "<h1>Back soon</h1>" });
	const late = ask("/carts");
	// The request must have taken its mishap before `clear` runs. Otherwise the plan would be
	// forgotten, and the answer would be 404 instead of 200.
	await expect.poll(() => sandbox.calls.length).toBe(2);
	sandbox.mishaps.clear();
	expect((await late).status).toBe(200);

	sandbox.mishaps.add({ drop: true });
	await expect(ask("/carts").then((answer) => answer.text())).rejects.toThrow();
});

/** Adds an endpoint that counts how often the shop has handled it. */
function openCounter() {
	let count = 0;
	sandbox.gateway.on("POST /count", () => ({ count: ++count }));
	sandbox.gateway.on("GET /count", () => ({ count }));
	const { access_token } = sandbox.gateway.tokens.issue("anonymous");
	const { clientId, clientSecret } = sandbox.settings;
	const headers = { client_id: clientId, client_secret: clientSecret };
	const url = `${sandbox.address}${sandbox.gateway.path}/count?access_token=${access_token}`;
	return {
		send: (method: string) => fetch(url, { method, headers }),
		// Reads the variable without a request, so it uses up no mishap and adds no recorded call.
		read: () => count,
	};
}

test("a request can be done although its answer gets lost", async () => {
	const counter = openCounter();
	sandbox.mishaps.add({ path: "/count", loseAnswer: true });
	// The promise covers both `fetch` and the reading of the body, so the test holds wherever the
	// break shows.
	const lost = counter.send("POST").then((answer) => answer.json());
	await expect(lost).rejects.toThrow();
	expect(counter.read()).toBe(1);
	expect(await (await counter.send("POST")).json()).toEqual({ count: 2 });
});

test("a request can be done twice, and only the second answer comes back", async () => {
	const counter = openCounter();
	sandbox.mishaps.add({ arriveTwice: true });
	// Mishaps are taken in the order in which they were added. The request takes `arriveTwice` and
	// counts to 1. Its repetition takes the 404, which is thrown before the shop acts, so the
	// count stays at 1.
	sandbox.mishaps.add({ status: 404 });
	expect((await counter.send("POST")).status).toBe(404);
	expect(counter.read()).toBe(1);

	sandbox.mishaps.add({ arriveTwice: true });
	// Without a second mishap both arrivals count, from 1 to 2 and then to 3. Each arrival is
	// recorded, which makes four calls for two requests.
	expect(await (await counter.send("POST")).json()).toEqual({ count: 3 });
	expect(sandbox.calls).toHaveLength(4);
});

test.each([
	["a timeout of the gateway", {}, 504],
	["a server error", { status: 500 }, 500],
	["a broken connection", { drop: true }, undefined],
])(
	"after %s, the shop still does what was asked, once",
	async (_, mishap, status) => {
		const counter = openCounter();
		sandbox.mishaps.add({ ...mishap, actAfterMs: 50 });
		// A broken connection ends as an empty list, so its status is undefined. A body that isn't
		// JSON would end the same way, so 504 and 500 also need readable JSON.
		const answer = await counter
			.send("POST")
			.then(async (response) => [response.status, await response.json()])
			.catch(() => []);
		expect(answer[0]).toBe(status);
		// The shop acts 50 ms after the mishap begins, so the count must still be 0 when the
		// client has its answer.
		expect(counter.read()).toBe(0);
		await expect.poll(counter.read).toBe(1);
		// A count of 2 shows that the late action ran just once before this request.
		expect(await (await counter.send("POST")).json()).toEqual({ count: 2 });
	},
);

test("half of an answer can come as if it were complete", async () => {
	const counter = openCounter();
	sandbox.mishaps.add({ cutAnswer: true });
	const answer = await counter.send("POST");
	expect(answer.status).toBe(200);
	// The whole answer `{"count":1}` has 11 characters. Half of that is 5.5, which `slice` cuts
	// down to 5.
	expect(await answer.text()).toBe('{"cou');
	expect(counter.read()).toBe(1);
});

test("only a read can get an old answer", async () => {
	const counter = openCounter();
	const ask = async (method: string) => (await counter.send(method)).json();
	// This first read stores the answer that later reads fall back to. With nothing stored, a read
	// that lags behind would get the current count.
	expect(await ask("GET")).toEqual({ count: 0 });
	// The POST uses up one of the three times but still acts. The next two reads get the stored 0,
	// and the last one finds no mishap and reads 1.
	sandbox.mishaps.add({ lagBehind: true, times: 3 });
	expect(await ask("POST")).toEqual({ count: 1 });
	expect(await ask("GET")).toEqual({ count: 0 });
	expect(await ask("GET")).toEqual({ count: 0 });
	expect(await ask("GET")).toEqual({ count: 1 });
});

test("only an error can be hidden from pages of another origin", async () => {
	const counter = openCounter();
	const isReadable = async () =>
		(await counter.send("GET")).headers.has("access-control-allow-origin");
	// The first read succeeds and uses up one time without any effect. After the tokens expire,
	// the second read fails without the header, and the third fails with it.
	sandbox.mishaps.add({ hideError: true, times: 2 });
	expect(await isReadable()).toBe(true);
	sandbox.gateway.tokens.expire();
	expect(await isReadable()).toBe(false);
	expect(await isReadable()).toBe(true);
});

test("an error of the gateway itself is an HTML page", async () => {
	sandbox.mishaps.add({ status: 403, body: "<h1>Forbidden</h1>" });
	const { status, headers } = await ask("/carts");
	expect([status, headers.get("content-type")]).toEqual([
		403,
		"text/html; charset=utf-8",
	]);
});

test("a mishap with an impossible status throws at once", async () => {
	// `add` builds the failure before it stores the mishap, so a bad status leaves nothing planned
	// for the next request.
	expect(() => sandbox.mishaps.add({ status: 42 })).toThrow("42");
	expect((await ask("/carts")).status).toBe(404);
});

test("mishaps and recorded requests have endpoints", async () => {
	// Without a body, `JSON.stringify` returns undefined, so `fetch` sends none. It would refuse a
	// GET that has one.
	const control = (method: string, path: string, body?: object) =>
		fetch(`${sandbox.address}/_sandbox${path}`, {
			method,
			body: JSON.stringify(body),
		}).then((answer) => answer.json());

	await control("POST", "/mishaps", { status: 426, times: 2 });
	const statuses = [await ask("/a?b=1"), await ask("/a"), await ask("/a")];
	expect(statuses.map(({ status }) => status)).toEqual([426, 426, 404]);

	const calls = await control("GET", "/calls");
	expect(calls).toHaveLength(3);
	expect(calls[0]).toMatchObject({
		method: "GET",
		path: `${sandbox.gateway.path}/a`,
		query: { b: "1" },
	});
	await control("DELETE", "/calls");
	expect(sandbox.calls).toEqual([]);
});
