/*
 * Checks the title of the banner while the list of stores is emptied and filled again under a
 * customer who is checked in. It uses a real locator, so the banner redraws on the locator's own
 * events.
 */
import context from "ambientbox";
import { create } from "classbin";
import { loadTexts } from "shelfora";
import { Stores, utils } from "vendora";
import { beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";
import BannerInStoreView from "./BannerInStoreView";

const STORES = [
	{ storeId: "1001", name: "Milano Duomo" },
	{ storeId: "1009", name: "Torino Roma" },
];

useApp({ shop: "none", restart: true });

beforeEach(() => loadTexts("en"));

test("it names the current store, also before the list of stores has come", async () => {
	const stores = new Stores(STORES);
	context.collections = { stores };
	utils.Locator.middleware({ collection: stores })(context, () => {});
	const { locator } = context;
	locator.storeIn("1001", { qrcode: true });
	// The banner's first render finds no store in the list, so the name has to come from
	// elsewhere.
	stores.reset();
	const model = create("Banner", { type: "appbanner-instore" });
	const banner = new BannerInStoreView({ model });
	const expectWelcome = (text: string) =>
		vi.waitFor(() =>
			expect(banner.el.querySelector(".title")?.textContent).toBe(text),
		);
	banner.render();
	await expectWelcome("Welcome to the Milano Duomo store!");
	// The list is back before the second check-in, so the new id can be found in it.
	stores.reset(STORES);
	locator.storeIn("1009", true, { qrcode: true });
	await expectWelcome("Welcome to the Torino Roma store!");
	banner.destroy();
	locator.stopListening();
});
