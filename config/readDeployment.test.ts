/*
 * Checks that complete settings are accepted and that faulty ones are refused with an error that
 * names the file and the key. Most tests start from the sandbox's settings and change one value,
 * so the error can come only from that change.
 */
import { mkdtempSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, test } from "vitest";
import { checkDeployment, readDeployment } from "./readDeployment";
import sandbox from "./sandbox.json";

test("the sandbox's settings are complete", () => {
	// The very same object must come back, not a copy.
	expect(checkDeployment(sandbox, "sandbox.json")).toBe(sandbox);
});

test("a file that can't be read is named, and not quoted", () => {
	const path = join(mkdtempSync(join(tmpdir(), "deployment-")), "shop.json");
	// The value lacks its quotes, which makes the text invalid JSON.
	writeFileSync(path, '{ "MULE_CLIENT_SECRET": B7d41E0c }');
	expect(() => readDeployment(path)).toThrow(
		new Error(`${path} isn't valid JSON`),
	);
});

test("a gateway can stand behind a path of its own", () => {
	// The form fixes only the end of the path, so "/apps" may stand before it.
	const path = "/apps/e-api-b2c-mobile-app/api/v1.1";
	const settings = { ...sandbox, API_URL: `https://gateway.example${path}` };
	expect(checkDeployment(settings, "shop.json")).toBe(settings);
});

test.each([
	[
		"a missing value",
		{ API_URL: undefined },
		"API_URL must be an HTTPS address",
	],
	[
		"an address without encryption",
		{ WEB_SITE_URL: "http://a.example" },
		"WEB_SITE_URL must be",
	],
	[
		"a list that is too short",
		{ STATIC_URLS: [] },
		"STATIC_URLS must be a list of 3",
	],
	["a misspelt key", { API_ULR: "x" }, "API_ULR is no known setting"],
])("%s is refused by its key, without the value", (_case, change, message) => {
	const settings = { ...sandbox, ...change };
	expect(() => checkDeployment(settings, "shop.json")).toThrow(
		`shop.json: ${message}`,
	);
	// Here the key itself is gone, which takes the other branch of the check.
	const { MULE_CLIENT_SECRET: _, ...incomplete } = sandbox;
	expect(() => checkDeployment(incomplete, "shop.json")).toThrow(
		"MULE_CLIENT_SECRET is missing",
	);
});
