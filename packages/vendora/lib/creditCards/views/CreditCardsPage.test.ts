/*
 * Tests the page of saved cards against a shop that can be told to fail, answer late or receive a
 * request twice. Before each test the page is opened as from the account, with two cards and fast
 * checkout on. The tests then act as a customer would, and check both the screen and the requests
 * that reached the shop. Errors that the app publishes are collected in `raised`.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { doubleTap } from "../../../../../tests/support/doubleTap";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import Dialogs from "../../core/device/Dialogs";
import CreditCardsController from "../CreditCardsController";

const shop = useApp({
	shop: "perTest",
	views: true,
	country: { fastCheckout: true },
	customer: true,
});
const raised = vi.fn();

/** Giulia has two cards: a Mastercard, which is the favourite, and a Visa in Paolo's name. */
beforeEach(async () => {
	context.pubsub.on("error", raised);
	raised.mockClear();
	// Answers every question at once with 2, the second button, which confirms the removal. Tests
	// that remove a card therefore see no dialog.
	context.dialogs = class extends Dialogs {
		static override confirm(...[, done]: Parameters<typeof Dialogs.confirm>) {
			done?.(2);
		}
	};
	CreditCardsController.initializeMiddleware(context, () => {});
	// Waits for the callback of the controller, so that a test does not start before the page is
	// open.
	await new Promise<void>((done) =>
		CreditCardsController.openCreditCardsPage(
			{ state: openScreen(), userMenu: true },
			() => done(),
		),
	);
});

const card = (text: string) =>
	page.getByRole("listitem").filter({ hasText: text });
const button = (name: string) => page.getByRole("button", { name });

async function requests(method: string) {
	const calls = await shop.calls();
	return calls.filter((call) => call.method === method);
}

test("a card stays until the shop has removed it, and the next one becomes the favourite", async () => {
	const radio = (name: string) => card(name).getByRole("radio");
	await expect.element(radio("Giulia")).toBeChecked();
	const remove = card("Giulia").getByRole("button");
	// Makes the first removal fail. The second click on the same button is answered normally.
	await shop.misbehave({ method: "DELETE", status: 500 });
	await remove.click();
	await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
	// The row must still be there after the failure, or the customer would believe that the card
	// is gone.
	await expect.element(card("Giulia")).toBeVisible();
	await remove.click();
	await expect.element(card("Giulia")).not.toBeInTheDocument();
	// The favourite was just removed, so the remaining card has to take its place without a tap.
	await expect.element(radio("Paolo")).toBeChecked();
	await card("Paolo").getByRole("button").click();
	await expect.element(page.getByText("No saved credit cards")).toBeVisible();
});

test("a double tap asks once whether to remove a card", async () => {
	// This replaces the answer from the setup: the question stays open, as `done` is not called.
	// The list is then still busy when the second tap comes.
	const confirm = vi.spyOn(context.dialogs, "confirm").mockReturnValue();
	await doubleTap(card("Paolo").getByRole("button"));
	expect(confirm).toHaveBeenCalledOnce();
});

test("the favourite and the choice of fast checkout are saved", async () => {
	// The tap is on the name, not on the radio button, and must choose the card all the same.
	await card("Paolo").getByText("Paolo").click();
	// The request is sent after the tap has returned, so the check is repeated until the latest
	// PATCH has the expected body.
	await vi.waitFor(async () =>
		expect((await requests("PATCH")).at(-1)?.body).toEqual({ favorite: true }),
	);
	await page.getByRole("switch").click();
	await expect.element(page.getByText("Not active")).toBeVisible();
	await vi.waitFor(async () =>
		expect((await requests("PATCH")).at(-1)?.body).toEqual({
			fastCheckout: false,
		}),
	);
});

test("the page follows a silent update of the cards", async () => {
	await expect.element(card("Paolo")).toBeVisible();
	// One card that was not there before, and fast checkout off: list, header and status each have
	// something to change.
	const cards = [{ cardPk: "9", nameOnCard: "Nonna", cardNumber: "**1" }];
	const body = { cards, userFastCheckout: false };
	await shop.misbehave({ path: "/creditcard", status: 200, body });
	// Nothing on the page is tapped here. The rows and the status must follow the fetched data by
	// themselves.
	CreditCardsController.fetch({ silent: true });
	await expect.element(card("Nonna")).toBeVisible();
	await expect.element(card("Paolo")).not.toBeInTheDocument();
	await expect.element(page.getByText("Not active")).toBeVisible();
});

async function addCard(): Promise<void> {
	await button("Add new credit card").click();
	const number = page.getByLabelText("Credit card number");
	await expect.element(number).toHaveFocus();
	// An American Express number has 15 digits, grouped as 4, 6 and 5. Its security code has four
	// digits, hence the "1234" below.
	await userEvent.keyboard("378282246310005");
	await expect.element(number).toHaveValue("3782 822463 10005");
	await page.getByLabelText("Name", { exact: true }).fill("Giulia");
	await page.getByLabelText("Surname").fill("Ferri");
	const year = new Date().getFullYear() + 1;
	await page.getByRole("textbox", { name: "Expiry date" }).fill(`01-${year}`);
	await page.getByLabelText("CVV").fill("1234");
	await button("Save").click();
}

// In each case the card reaches the shop, although the app may see a failure. In the last one the
// shop acts 300 ms after the 504, so a list read at once can come too early.
test.each([
	["the answer gets lost", { loseAnswer: true }],
	["the request arrives twice", { arriveTwice: true }],
	["a gateway gives up too early", { status: 504, actAfterMs: 300 }],
])("a new card is saved once, also when %s", async (_, mishap) => {
	await shop.misbehave({ method: "POST", path: "/creditcard", ...mishap });
	await addCard();
	const radios = page.getByRole("radio", { name: "0005" });
	await expect.element(radios.first()).toBeVisible();
	// A request that arrives twice can show two rows for a moment. The poll gives the app time to
	// remove the second one.
	await expect.poll(() => radios.elements()).toHaveLength(1);
	await expect.element(card("0005").first()).toHaveTextContent("Amex");
	const posts = await requests("POST");
	// The path picks the request that saves the card, whatever else was posted.
	const post = posts.find(({ path }) => path.endsWith("/creditcard"));
	expect(post?.body).toMatchObject({
		cardNumber: "378282246310005",
		cardTypeCode: "003",
		expiryMonth: "01",
		issueNumber: "1234",
	});
	// The card was saved in the end, so the customer must not see an error.
	expect(raised).not.toHaveBeenCalled();
});

test("the pages close when the country's fast checkout is switched off", async () => {
	await button("Add new credit card").click();
	await expect.element(button("Save")).toBeVisible();
	// Two pages are open at this moment, the form on top of the list, and both must go.
	context.countrySettings.set("fastCheckout", false);
	await expect.element(button("Save")).not.toBeInTheDocument();
	await expect.element(card("Giulia")).not.toBeInTheDocument();
});
