import { afterEach, beforeEach, expect, test } from "vitest";
import { Sandbox } from "../sandbox";

let sandbox: Sandbox;

beforeEach(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
});

afterEach(() => sandbox.stop());

function ask(path: string): Promise<Response> {
	return fetch(`${sandbox.address}${sandbox.gateway.path}${path}`);
}

test("a mishap befalls the request it is meant for, once", async () => {
	sandbox.mishaps.add({ path: "/carts", status: 503, body: { errors: [] } });
	expect((await ask("/orders")).status).toBe(404);

	const failed = await ask("/carts?lang=it");
	expect(failed.status).toBe(503);
	expect(await failed.json()).toEqual({ errors: [] });
	expect((await ask("/carts")).status).toBe(404);
});

test("an answer can be late, no JSON, or break off", async () => {
	sandbox.mishaps.add({ delayMs: 80, body: "<h1>Back soon</h1>" });
	const start = performance.now();
	expect(await (await ask("/carts")).text()).toBe("<h1>Back soon</h1>");
	expect(performance.now() - start).toBeGreaterThan(75);

	sandbox.mishaps.add({ drop: true });
	await expect(ask("/carts").then((answer) => answer.text())).rejects.toThrow();
});

test("a request can be done and its answer lost", async () => {
	const done: string[] = [];
	sandbox.gateway.on("GET /orders/:code", (_, { code }) => done.push(code));
	const { access_token } = sandbox.gateway.tokens.issue("anonymous");
	const { clientId, clientSecret } = sandbox.settings;
	const headers = { client_id: clientId, client_secret: clientSecret };
	const order = async (code: string) => {
		const path = `${sandbox.gateway.path}/orders/${code}`;
		const query = `?access_token=${access_token}`;
		const answer = await fetch(sandbox.address + path + query, { headers });
		return answer.json();
	};
	sandbox.mishaps.add({ path: "/orders/1", loseAnswer: true });
	await expect(order("1")).rejects.toThrow();
	expect(done).toEqual(["1"]);
	expect(await order("2")).toBe(2);
});

test("an impossible answer can't be planned", async () => {
	expect(() => sandbox.mishaps.add({ status: 42 })).toThrow("42");
	expect((await ask("/carts")).status).toBe(404);
});

test("a page steers the sandbox and reads what was asked", async () => {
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
