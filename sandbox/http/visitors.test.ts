/*
 * These tests check which callers the sandbox answers, judged by the headers `host` and `origin`,
 * and which address it listens at. Each case is tried as a plain request and as a WebSocket,
 * because both must follow the same rule.
 */
import { type IncomingMessage, request } from "node:http";
import { afterAll, beforeAll, expect, test } from "vitest";
import { WebSocket } from "ws";
import { Sandbox } from "../sandbox";
import { addressOf } from "./visitors";

let sandbox: Sandbox;

beforeAll(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
});

afterAll(() => sandbox.stop());

// The origin "null" can't be parsed as a URL, so it yields an empty host name, which matches no
// permitted sender.
test.each([
	["the address itself", { host: "127.0.0.1" }, true],
	["a phone that opened the machine's address", { host: "192.168.1.5" }, true],
	[
		"the app on that phone",
		{ host: "192.168.1.5:80", origin: "http://192.168.1.5:80" },
		true,
	],
	[
		"a test's page on another port",
		{ host: "127.0.0.1", origin: "http://localhost:63315" },
		true,
	],
	[
		"a web site that points its name to our address",
		{ host: "evil.example" },
		false,
	],
	[
		"a page of another site",
		{ host: "127.0.0.1", origin: "https://evil.example" },
		false,
	],
	["a page without an origin", { host: "127.0.0.1", origin: "null" }, false],
])("%s: %o gets an answer: %s", async (_case, headers, isAllowed) => {
	const url = `${sandbox.address}/_sandbox/calls`;
	// `request` sends the `host` given here instead of the one in the URL, while the connection
	// still goes to the sandbox.
	const { statusCode } = await new Promise<IncomingMessage>((resolve) =>
		request(url, { headers }, resolve).end(),
	);
	expect(statusCode).toBe(isAllowed ? 200 : 403);

	const line = new WebSocket(`${sandbox.address}/.ws`, { headers });
	// A refused handshake arrives as an error event, so both outcomes settle the promise.
	const isOpen = await new Promise((resolve) => {
		line.on("open", () => resolve(true)).on("error", () => resolve(false));
	});
	line.terminate();
	expect(isOpen).toBe(isAllowed);
});

test.each([
	["localhost", "127.0.0.1"],
	["192.168.1.5", "192.168.1.5"],
	["shop.local", "0.0.0.0"],
])("a sandbox on %s listens to %s", (host, address) => {
	expect(addressOf(host)).toBe(address);
});
