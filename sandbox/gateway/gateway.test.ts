/*
 * Checks the gateway over real HTTP: tokens, client headers, caching, errors and requests from
 * other origins. Each test gets a fresh sandbox with two small endpoints, so tokens and handlers
 * that one test adds don't reach the next. Most requests go through one helper that returns the
 * status and the parsed body; tests that look at response headers call fetch themselves.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Sandbox } from "../sandbox";
import { defaults } from "../settings";

let sandbox: Sandbox;
let client: Record<string, string>;

beforeEach(async () => {
	// With port 0 the system picks a free port, so the address is known only after the start.
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	const { clientId, clientSecret } = sandbox.settings;
	client = { client_id: clientId, client_secret: clientSecret };
	// The pattern is added before the literal path, which would match it too. The first test
	// relies on this order to show that the literal one wins.
	sandbox.gateway.on("GET /bags/:code", (_, { code }) => ({ code }));
	sandbox.gateway.on("GET /bags/new", () => ({ isNew: true }));
});

afterEach(() => sandbox.stop());

/**
 * The default is evaluated in each call, so it uses the client of the current test. An init of
 * one's own replaces these headers completely.
 */
async function ask(path: string, init: RequestInit = { headers: client }) {
	const { gateway, address } = sandbox;
	const response = await fetch(`${address}${gateway.path}${path}`, init);
	return { status: response.status, body: await response.json() };
}

/**
 * The id and secret go out twice: the gateway checks the headers of every call, and the token
 * request also carries them in its form.
 */
async function askForToken(): Promise<{ access_token: string }> {
	const form = { grant_type: "client_credentials", ...client };
	const { body } = await ask("/auth/anonymous_token?country=it", {
		method: "POST",
		headers: client,
		body: new URLSearchParams(form),
	});
	return body;
}

test("a guest can call the endpoints with a token until it expires", async () => {
	// Comparing the rest as a whole also shows that the answer has no further fields.
	const { access_token, ...rest } = await askForToken();
	expect(rest).toEqual({ expires_in: 3600 });

	const path = `/bags/to%20te?access_token=${access_token}`;
	expect(await ask(path)).toEqual({ status: 200, body: { code: "to te" } });
	const literal = await ask(path.replace("to%20te", "new"));
	expect(literal.body).toEqual({ isNew: true });

	// The same path worked above, so the 401 comes from the lost token alone.
	sandbox.gateway.tokens.expire();
	const { status, body } = await ask(path);
	expect(status).toBe(401);
	expect(body.errors).toMatchObject([{ type: "InvalidTokenError" }]);
});

test("a browser may cache a customer's records for a minute, but no error", async () => {
	const { access_token } = sandbox.gateway.tokens.issue("anonymous");
	// The token is added as the whole query, so the path must not have a query itself.
	const cachingOf = async (path: string, method = "GET") => {
		const url = `${sandbox.address}${sandbox.gateway.path}${path}?access_token=${access_token}`;
		const { headers } = await fetch(url, { method, headers: client });
		return headers.get("cache-control");
	};
	sandbox.gateway.on("GET /users/:user/bags", () => ({}));
	sandbox.gateway.on("POST /users/:user/bags", () => ({}));
	expect(await cachingOf("/users/anna/bags")).toBe("private, max-age=60");
	expect(await cachingOf("/users/anna/bags", "POST")).toBeNull();
	// This path counts as personal too, but it has no handler. The header is set only after an
	// answer has succeeded, so the error goes out without it.
	expect(await cachingOf("/users/anna/hats")).toBeNull();
});

test("an unknown path gives an error in the usual form", async () => {
	// No token is sent, so the 404 also shows that an unknown path is reported before the token is
	// checked.
	const { status, body } = await ask("/hats");
	expect(status).toBe(404);
	expect(body.errors).toEqual([
		{
			type: "UnknownResourceError",
			reason: "unknown",
			message: expect.any(String),
			subject: `${sandbox.gateway.path}/hats`,
		},
	]);
});

/**
 * The table below is built while the file loads, before a sandbox exists, so the values come from
 * the defaults.
 */
const id = defaults.clientId;
const secret = defaults.clientSecret;

test.each([
	["as the app sends them", { client_id: id, client_secret: secret }, true],
	["without underscores", { clientid: id, clientsecret: secret }, true],
	["with hyphens", { "client-id": id, "client-secret": secret }, true],
	["removed by a proxy", { "x-forwarded-for": "::1" }, true],
	["missing, and there is no proxy", {}, false],
	["with a wrong secret", { client_id: id, client_secret: id }, false],
])("the gateway checks the client headers: %s", async (_, headers, isKnown) => {
	// The token is valid in all cases, so a 401 can only come from the headers.
	const { access_token } = sandbox.gateway.tokens.issue("anonymous");
	const path = `/bags/tote?access_token=${access_token}`;
	const { status } = await ask(path, { headers });
	expect(status).toBe(isKnown ? 200 : 401);
});

test("a page of another origin may send the headers with the app's id and secret", async () => {
	// A browser asks this before the real request and sends neither token nor secret with it, so
	// the gateway has to answer without them. It must repeat the names exactly as they were asked
	// for.
	const wanted = "client_id,client_secret,content-type";
	const response = await fetch(
		`${sandbox.address}${sandbox.gateway.path}/bags/x`,
		{
			method: "OPTIONS",
			headers: { "access-control-request-headers": wanted },
		},
	);
	expect(response.ok).toBe(true);
	const allowed = Object.fromEntries(response.headers);
	expect(allowed["access-control-allow-origin"]).toBe("*");
	expect(allowed["access-control-allow-headers"]).toBe(wanted);
	expect(allowed["access-control-allow-methods"]).toContain("DELETE");
});
