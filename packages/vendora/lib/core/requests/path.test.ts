/*
 * Checks that a value put into a path is still one segment after a URL parser has read it,
 * whatever characters it holds.
 */
import { expect, test } from "vitest";
import { path } from "./path";

test.each([
	["giulia@calvory.example", "/users/giulia@calvory.example/orders"],
	["a/b?c=1#d e%", "/users/a%2Fb%3Fc%3D1%23d%20e%25/orders"],
	["..", "/users/%252E%252E/orders"],
	[42, "/users/42/orders"],
])("%s stays one segment", (value, expected) => {
	const { pathname } = new URL(
		path`/users/${value}/orders`,
		"https://a.example",
	);
	expect(pathname).toBe(expected);
});
