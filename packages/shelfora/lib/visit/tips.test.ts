import context from "ambientbox";
import { PageView } from "paneworks";
import { loadTexts } from "shelfora";
import { loadViews } from "vendora";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { passFrames } from "../../../../tests/support/passFrames";
import { openScreen } from "../../../../tests/support/services";
import { useApp } from "../../../../tests/support/useApp";
import { showTooltipPickingId, showTooltipWishlistPage } from "./tips";

useApp({ shop: "none", restart: true });

beforeEach(async () => {
	await loadTexts("en");
	openScreen();
	const getButtonTab = () => ({ left: 0, width: 60 });
	Object.assign(context, { tabs: { getButtonTab } });
});

test("of two tips at once the second waits for the first to end", async () => {
	const done = vi.fn();
	showTooltipWishlistPage(done);
	showTooltipPickingId(done);
	const understand = page.getByRole("button", { name: "I understand" });
	for (const text of ["your own list of favourite", "This is your number"]) {
		await expect.element(page.getByText(text)).toBeVisible();
		await understand.click();
	}
	await vi.waitFor(() => expect(done).toHaveBeenCalledTimes(2));
});

test("tips wait until the dialog over the tabs has closed", async () => {
	const { viewstack } = context;
	const locator = { isInStore: () => true, getStoreId: () => "1001" };
	Object.assign(context, { locator });
	const dialog = new PageView();
	viewstack.pushView(new PageView()).pushView(dialog);
	showTooltipWishlistPage();
	await loadViews();
	await passFrames(2);
	expect(viewstack.getViewActive()).toBe(dialog);
	viewstack.popView(dialog);
	await page.getByRole("button", { name: "I understand" }).click();
});
