/*
 * Goes through the purchase of a gift card and the check of a balance as a customer would,
 * starting from the controller. Both tests share one spy that hears the events of the app, and a
 * country whose gift card settings are set up anew before each test.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { nextTap } from "../../../../../tests/support/nextTap";
import {
	enterCountry,
	openScreen,
} from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import GiftCardController from "../GiftCardController";

const shop = useApp({ shop: "perTest", views: true });
const heard = vi.fn();

// Listeners for "all" get the name of the event as first argument, so the expectations below start
// with "notify" or "error".
beforeEach(() => {
	context.pubsub.on("all", heard);
	heard.mockClear();
	context.cart = create("Cart");
	// These settings give the button for € 50 and the limits of a typed amount, € 25 to € 1.000.
	const euros = (value: number) => ({ currencyIso: "EUR", value });
	const giftcard = {
		code: "09990010000301",
		thresholds: [euros(25), euros(50)],
		freeThresholds: { min: euros(25), max: euros(1000) },
	};
	enterCountry({ giftcard });
});

const field = (name: string) => page.getByRole("textbox", { name });
const button = (name: string) => page.getByRole("button", { name });

test("a complete gift card goes into the cart, with a chosen or a typed amount", async () => {
	GiftCardController.openGiftCardBuyPage(openScreen());
	const add = button("Add to shopping cart");
	const own = field("Enter other amount");
	await button("€ 50").click();
	// The comma is the decimal sign, so this is 30.5 and is refused for its decimals. In "1.200"
	// below, the dot groups thousands: 1200 is above the maximum of 1000.
	await own.fill("30,5");
	await expect.element(button("€ 50")).toHaveAttribute("aria-pressed", "false");
	// An amount alone isn't enough: the button can be used once the checkbox is ticked.
	await expect.element(add).toHaveAttribute("aria-disabled", "true");
	await page.getByRole("checkbox").click();
	await add.click();
	await expect
		.element(page.getByText("gift card cannot have decimals"))
		.toBeVisible();
	await own.fill("1.200");
	await nextTap();
	await add.click();
	await expect
		.element(page.getByText("must be between € 25 and € 1.000"))
		.toBeVisible();

	// A chosen amount and a typed one exclude each other, so this click empties the text field.
	await button("€ 50").click();
	await expect.element(own).toHaveValue("");
	const day = page.getByLabelText("Delivery date");
	// A day in the past means immediate delivery. The field is cleared when it loses the focus,
	// which happens as the next field is filled.
	await day.fill("2020-01-31");
	await field("From").fill("Nonna");
	await expect.element(day).toHaveValue("");
	await field("For").fill("Giulia");
	// The name matches parts of a label too, so it also finds "Confirm recipient email". The first
	// match is the address itself.
	await field("Recipient email").first().fill("giulia@calvory.example");
	await field("Confirm recipient email").fill("giulia@calvory.example");
	const lines = { method: "POST", path: "/entries/giftcards" };
	// The request reaches the shop twice, and the cart must still hold one entry. Its amount is in
	// cents: € 50 becomes 5000.
	await shop.misbehave({ ...lines, arriveTwice: true });
	await add.click();
	await vi.waitFor(() => expect(context.viewstack.size()).toBe(0));
	const [cart] = await shop.carts();
	expect(cart?.entries.map(({ giftCard }) => giftCard)).toEqual([
		{
			amount: 5000,
			nameFrom: "Nonna",
			nameTo: "Giulia",
			email: "giulia@calvory.example",
		},
	]);
	expect(heard).toHaveBeenCalledWith(
		"notify",
		"The gift card has been added to your shopping cart",
	);
});

test("a new check clears the balance of the last gift card", async () => {
	GiftCardController.openGiftCardCheckPage(openScreen());
	const check = async (code: string) => {
		await field("Enter the gift card code").fill(code);
		await nextTap();
		await button("Check credit").click();
	};
	await check("6034512098760250");
	const balance = page.getByText("€ 180,50");
	await expect.element(balance).toBeVisible();
	// The unknown code has to remove the € 180,50 of the check before, or the customer would take
	// it for the balance of this card.
	await check("1");
	await expect.element(page.getByText("We don't know this")).toBeVisible();
	await expect.element(balance).not.toBeInTheDocument();

	// The total and the rest are equal, so "€ 30,00" is shown twice and the first one is taken.
	// Without dates in the answer, their rows are missing.
	const amount = { value: 30, currencyIso: "EUR" };
	await shop.misbehave({ body: { code: "2", amount, amountLeft: amount } });
	await check("2");
	await expect.element(page.getByText("€ 30,00").first()).toBeVisible();
	await expect.element(page.getByText("Date")).not.toBeInTheDocument();

	// Forgets the events of the earlier checks, so the error awaited below belongs to the empty
	// answer.
	heard.mockClear();
	await shop.misbehave({ body: {} });
	await check("6034512098760250");
	await vi.waitFor(() =>
		expect(heard).toHaveBeenCalledWith("error", expect.anything()),
	);
	await expect.element(page.getByText("€")).not.toBeInTheDocument();
});
