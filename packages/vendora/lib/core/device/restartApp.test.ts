/*
 * Checks that `restartApp` moves to the waiting link before it reloads.
 */
import context from "ambientbox";
import { Page } from "routeworks";
import { Cache } from "stashbox";
import { afterEach, expect, test } from "vitest";
import { restartApp, WAITING_PATH } from "./restartApp";

afterEach(() => {
	delete window.plugins;
	history.replaceState(null, "", "#");
});

test("a link that waits for the restart opens after it", () => {
	// Throwing here stops `restartApp` just before `reloadPage`, so the hash seen below must have
	// been set earlier.
	const show = () => {
		throw new Error("Now the page would load again");
	};
	window.plugins = { splashScreen: { show } };
	context.cache = new Cache();
	context.cache.set(WAITING_PATH, "products/5?a=b");
	new Page();
	expect(restartApp).toThrow("load again");
	expect(location.hash).toBe("#products/5?a=b");
});
