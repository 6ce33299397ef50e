/*
 * Checks the boot step that loads provinces and states into `context.collections`, both when it
 * waits for the lists and when it goes on at once.
 */
import context from "ambientbox";
import { beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import LocationsController from "./LocationsController";

const shop = useApp();

// The controller keeps a list that is already there, so without this the second test would begin
// with loaded provinces.
beforeEach(() => {
	context.collections = {};
});

const fetch = () =>
	new Promise((resolve) =>
		LocationsController.fetchLocationsMiddleware(
			context,
			{ wait: true },
			resolve,
		),
	);

test("a province is found by its code, by typed words and by its description", async () => {
	await fetch();
	const { provinces, states } = context.collections;
	const forli = provinces?.get("FC");
	expect(`${forli}`).toBe("Forlì-Cesena");
	// The search ignores case and accents, while `getByDescription` needs the exact text.
	expect(provinces?.search("forli")).toEqual([forli]);
	expect(provinces?.getByDescription("Forlì-Cesena")).toBe(forli);
	expect(states).toHaveLength(0);
});

test("the start doesn't wait for the lists, and one that failed is asked for again", async () => {
	await shop.misbehave({ path: "/provinces", status: 500 });
	const next = vi.fn();
	LocationsController.fetchLocationsMiddleware(context, next);
	expect(next).toHaveBeenCalledOnce();
	const { provinces } = context.collections;
	await vi.waitFor(() => expect(provinces?.fetching).toBe(false));
	expect(provinces).toHaveLength(0);
	// The step keeps the same list object, so `provinces` from above is the one that gets filled.
	await fetch();
	expect(provinces?.length).toBeGreaterThan(100);
});
