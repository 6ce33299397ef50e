/*
 * Takes one open payment dialog through three attempts that fail and a last one that succeeds,
 * then reads the card given to the callback. The attempts build on each other: the recorded
 * failures add up, and the callback has to stay silent until the end.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { requireClass } from "classbin";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { nextTap } from "../../../../../tests/support/nextTap";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import { CANCELLED } from "../../core/requests/failures";

const shop = useApp({ views: true });

test("the dialog gives a gift card to the caller only if the shop knows it, and tells a wrong code once", async () => {
	const done = vi.fn();
	const failures = vi.fn();
	context.pubsub.on("error", failures);
	const modal = requireClass("GiftCardModal").showModal(
		{ state: openScreen(), price: "€ 559,30" },
		done,
	);
	const code = page.getByLabelText("Enter the gift card code");
	const pay = async () => {
		await nextTap();
		await page.getByRole("button", { name: "€ 559,30" }).click();
	};
	await pay();
	const missing = page.getByText("The gift card code is mandatory");
	await expect.element(missing).toBeVisible();

	await code.fill("1234");
	await pay();
	await expect
		.element(page.getByText("We don't know this gift card"))
		.toBeVisible();
	// Two attempts have failed by now, but a single error was published, and it is the CANCELLED
	// marker instead of a response.
	expect(failures.mock.calls).toEqual([[CANCELLED]]);

	// The form has no such field.
	const errors = [{ subject: "giftcard", message: "The card is blocked" }];
	// A fault without a field to stand at has to reach the error channel with its whole body.
	await shop.misbehave({ status: 400, body: { errors } });
	await pay();
	await expect
		.poll(() => Object(failures.mock.lastCall?.[0]).responseJSON)
		.toEqual({ errors });
	expect(done).not.toHaveBeenCalled();

	// The code is typed in groups of four, and the spaces are gone from the code the caller gets.
	await code.fill("6034 5120 9876 0250");
	await pay();
	await vi.waitFor(() => expect(modal.isDestroyed()).toBe(true));
	expect(done).toHaveBeenCalledOnce();
	const [, card] = done.mock.lastCall ?? [];
	expect(card.get("code")).toBe("6034512098760250");
	expect(card.get("amountLeft").value).toBe(180.5);
});
