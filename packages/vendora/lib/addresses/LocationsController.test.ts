import context from "ambientbox";
import { beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import LocationsController from "./LocationsController";

const shop = useApp();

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

test("an Italian address has a province, found by its words or its description", async () => {
	await fetch();
	const { provinces, states } = context.collections;
	const forli = provinces?.get("FC");
	expect(`${forli}`).toBe("Forlì-Cesena");
	expect(provinces?.search("forli")).toEqual([forli]);
	expect(provinces?.getByDescription("Forlì-Cesena")).toBe(forli);
	expect(states).toHaveLength(0);
});

test("the start doesn't wait, and a list that failed is asked for by the next who needs it", async () => {
	await shop.misbehave({ path: "/provinces", status: 500 });
	const next = vi.fn();
	LocationsController.fetchLocationsMiddleware(context, next);
	expect(next).toHaveBeenCalledOnce();
	const { provinces } = context.collections;
	await vi.waitFor(() => expect(provinces?.fetching).toBe(false));
	expect(provinces).toHaveLength(0);
	await fetch();
	expect(provinces?.length).toBeGreaterThan(100);
});
