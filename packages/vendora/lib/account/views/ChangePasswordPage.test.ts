/*
 * Opens the page for a new password in a browser and checks the advice shown while typing, then a
 * change that starts from a temporary password kept in the settings. The tests share one signed-in
 * customer, and the last one really changes the password.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen, signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import type User from "../User";

const TEMPORARY = "user_temp_password";

useApp({ views: true });
let user: User;

beforeAll(async () => {
	user = await signIn();
});

// A leftover temporary password would hide the field for the current one in the next test.
beforeEach(() => context.settings.remove(TEMPORARY));

async function open() {
	const opened = create("ChangePasswordPage", {
		state: openScreen(),
		model: user.makeNewPassword(),
		originalModel: user,
	});
	context.viewstack.pushView(opened);
	await expect.element(page.getByLabelText("New password")).toBeVisible();
	return opened;
}

// Only the first unmet rule is expected: "girasole" lacks both a digit and a capital, but the
// advice names the digit.
test.each([
	["", "The password must contain eight characters"],
	["Ab1c", "The password must contain eight characters"],
	["girasole", "at least one number"],
	["girasole7", "at least one uppercase letter"],
	["GIRASOLE7", "at least one lowercase letter"],
	["Girasole7", "Password is secure"],
])("the advice for the password %j is: %s", async (password, advice) => {
	await open();
	await page.getByLabelText("New password").fill(password);
	await expect.element(page.getByText(advice)).toBeVisible();
});

test("a password made by the shop needn't be typed, and is removed after the change", async () => {
	context.settings.set(TEMPORARY, "Girasole7");
	const opened = await open();
	await expect
		.element(page.getByLabelText("Current password"))
		.not.toBeVisible();
	for (const label of ["New password", "Confirm password"])
		await page.getByLabelText(label).fill("Margherita5");
	await page.getByRole("button", { name: "Confirm" }).click();
	await vi.waitFor(() => expect(opened.isDestroyed()).toBe(true));
	expect(context.settings.get(TEMPORARY)).toBeUndefined();
	// Turns the browser's storage and the customer's record into one text, so either password
	// would be found under whatever key it was kept.
	const kept = JSON.stringify([localStorage, user.attributes]);
	expect(kept).not.toMatch(/Girasole7|Margherita5/);
});
