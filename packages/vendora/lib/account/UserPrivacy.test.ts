/*
 * Tests the consents in a round trip through the shop: read, change, save, and read again into a
 * second record. The other tests need no request and cover odd forms of the list and the names of
 * brands.
 */
import context from "ambientbox";
import { expect, test } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import UserPrivacy from "./UserPrivacy";

useApp({ customer: true });

const run = (work: (handlers: { success(): void; error(): void }) => unknown) =>
	new Promise<void>((success, error) => work({ success, error }));

test("a customer decides for each brand, and an open question stays open", async () => {
	const privacy = new UserPrivacy();
	await run((handlers) => privacy.fetch(handlers));
	expect(privacy.getBrandCodes()).toContain("VL");
	expect(privacy.getBrandSettings("vl")).toEqual({ brandName: "VL" });
	expect([privacy.hasProfilation(), privacy.hasNewsletter("MN")]).toEqual([
		true,
		false,
	]);
	// Without a code the value applies to the app's own brand.
	privacy.setProfilation(false);
	privacy.setNewsletter("MN");
	// No brand of the group has this code. A code without an entry is skipped, and no entry is
	// added for it.
	privacy.setNewsletter("XX");
	await run((handlers) => privacy.save(null, handlers));

	// A new record shows what the shop has stored, not what the first one still holds.
	const saved = new UserPrivacy();
	await run((handlers) => saved.fetch(handlers));
	expect(saved.getBrandSettings()).toMatchObject({ profiled: false });
	expect(saved.getBrandSettings("MN")).toMatchObject({ newsletter: true });
	// Saving must not turn an unanswered question into a refusal.
	expect(saved.getBrandSettings("VL")).toEqual({ brandName: "VL" });
	expect(context.auth.isLoggedIn()).toBe(true);
});

test.each([
	[undefined, []],
	[null, []],
	[{}, []],
	[{ 0: null, 1: { brandName: "VL" } }, ["VL"]],
])("%j in place of the consents gives %j", (currentProfiling, codes) => {
	// With parse the value takes the same path as an answer from the shop, where an object with
	// numbered keys is read as a list and null entries are dropped.
	const privacy = new UserPrivacy({ currentProfiling }, { parse: true });
	expect(privacy.getBrandCodes()).toEqual(codes);
});

test.each([
	["qz", "Calvory"],
	["TV", "Torvani"],
	["xy", "XY"],
])("the brand %s is %s", (code, name) => {
	expect(new UserPrivacy().getBrandName(code)).toBe(name);
});
