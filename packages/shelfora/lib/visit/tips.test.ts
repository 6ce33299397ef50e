/*
 * Runs the tips in a browser and closes them with their own button, to check that they show one at
 * a time and hold back while something lies over the tabs. The tips keep their queue in module
 * state, which outlives a test, so each test closes the tips it has opened before it ends.
 */
import context from "ambientbox";
import { Emitter } from "modelbase";
import { PageView, State } from "paneworks";
import { loadTexts } from "shelfora";
import { loadViews, utils } from "vendora";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { passFrames } from "../../../../tests/support/passFrames";
import { openScreen } from "../../../../tests/support/services";
import { useApp } from "../../../../tests/support/useApp";
import {
	showTips,
	showTooltipPickingId,
	showTooltipWishlistPage,
} from "./tips";

useApp({ shop: "none", restart: true, views: true });

beforeEach(async () => {
	await loadTexts("en");
	openScreen();
	const getButtonTab = () => ({ left: 0, width: 60 });
	const tabs = Object.assign(new Emitter(), { getButtonTab });
	const locator = { isInStore: () => true, getStoreId: () => "1001" };
	Object.assign(context, { tabs, locator });
});

const understand = page.getByRole("button", { name: "I understand" });

test("a second tip waits until the first one has closed", async () => {
	const done = vi.fn();
	showTooltipWishlistPage(done);
	showTooltipPickingId(done);
	for (const text of ["your own list of favourite", "This is your number"]) {
		await expect.element(page.getByText(text)).toBeVisible();
		await understand.click();
	}
	// Two calls prove that both tips ended, the second one after its wait in the queue.
	await vi.waitFor(() => expect(done).toHaveBeenCalledTimes(2));
});

test("tips wait until the dialog over the tabs has closed", async () => {
	const { viewstack } = context;
	const dialog = new PageView();
	viewstack.pushView(new PageView()).pushView(dialog);
	showTooltipWishlistPage();
	await loadViews();
	// Gives a tip that doesn't wait the time to show up before the check.
	await passFrames(2);
	expect(viewstack.getViewActive()).toBe(dialog);
	viewstack.popView(dialog);
	await understand.click();
});

test("the first tip waits until the greeting is closed, and the wishlist's until its tab is opened", async () => {
	const wishlist = new State();
	// The tips compare the opened state with this one by identity, so the event below must carry
	// the same object.
	Object.assign(context, { states: { wishlist } });
	const buttonLabels = ["Close"];
	const greeting = { message: "Hello", buttonLabels, isChoice: true };
	utils.Dialogs.confirm(greeting);
	showTips();
	await loadViews();
	await passFrames(2);
	expect(understand.query()).toBeNull();
	await page.getByRole("button", { name: "Close" }).click();
	await expect.element(page.getByText("Can't find the size")).toBeVisible();
	await understand.click();
	await passFrames(2);
	expect(understand.query()).toBeNull();
	context.tabs.trigger("navigate", wishlist);
	await expect.element(page.getByText("list of favourite")).toBeVisible();
	await understand.click();
});
