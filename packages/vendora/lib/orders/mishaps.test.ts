/*
 * Clicks through the return and exchange of one order in a browser while the test shop loses
 * answers, refuses requests or runs out of stock. `begin` resets the shop's returns, the stock and
 * the views, `steps` leads from screen to screen, and `expectOnce` compares what the shop holds in
 * the end. `prepare` goes straight to the summary by adding the piece to the page's own
 * `OrderReturn`. The tests share `tab` and `raised`, so each depends on `begin`, called directly
 * or through `prepare`, and they can't run side by side.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { ViewStack } from "layerdeck";
import { State } from "paneworks";
import { beforeAll, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { skuNamed } from "../../../../sandbox/catalogue/products";
import type { Mishap } from "../../../../sandbox/http/mishaps";
import { doubleTap } from "../../../../tests/support/doubleTap";
import { gatewayMishaps } from "../../../../tests/support/gatewayMishaps";
import { hurry } from "../../../../tests/support/hurry";
import { nextTap } from "../../../../tests/support/nextTap";
import { useApp } from "../../../../tests/support/useApp";
import OrderReturn from "./OrderReturn";
import OrdersController from "./OrdersController";
import type OrderDetailPage from "./views/OrderDetailPage";

const ORDER = "10480952";
const COAT = skuNamed("Bormio", "navy", "42");
const WANTED = skuNamed("Bormio", "navy", "44");
const OTHER = skuNamed("Bormio", "navy", "48");

/**
 * The path is the end of the URL that `OrderReturn` builds. Its `sync` passes "create" for every
 * save, hence POST.
 */
const REQUEST = { method: "POST", path: "/returns_exchange" };
const READ = { method: "GET", path: `/orders/${ORDER}` };

const shop = useApp({
	views: true,
	database: true,
	country: { exchange: true },
	customer: true,
});
let tab: ViewStack;
/** Gets the errors that the customer reads in toasts. */
const raised = vi.fn();

beforeAll(() => {
	// The second button confirms, and prefers a return to an exchange.
	const confirm = (_question: unknown, done: (button: number) => void) =>
		done(2);
	// Dialogs and "error" events end in the same mock, so a count of its calls covers both ways of
	// telling the customer.
	Object.assign(context, { dialogs: { confirm, alert: raised } });
	context.pubsub.on("error", raised);
});

/**
 * A string must match the whole name, so "Confirm" doesn't find "Confirm exchange". A pattern such
 * as /^Return / finds names that go on after the word.
 */
const button = (name: string | RegExp) =>
	page.getByRole("button", { name, exact: typeof name === "string" });

/**
 * Leaves out elements that are in the document but not rendered, which a search by text alone
 * would count too.
 */
const countVisible = (text: string) =>
	page
		.getByText(text)
		.elements()
		.filter((element) => element.checkVisibility()).length;

/**
 * `query` gives null at once instead of waiting, so this can also be asked while no thank-you is
 * expected.
 */
const isThanked = () =>
	page.getByText("We have received your request").query() !== null;

/** Opens the order as after a restart of the app. */
async function begin(): Promise<void> {
	// Comes before the page opens, because a return left by the previous test would change what
	// the order offers.
	await shop.forgetReturns(ORDER);
	for (const sku of [WANTED, OTHER]) await shop.setStock(sku, 5);
	tab?.destroy();
	context.viewstack?.destroy();
	context.viewstack = new ViewStack();
	tab = new ViewStack();
	context.viewstack.el.append(tab.el);
	document.body.append(context.viewstack.el);
	const state = new State({ viewstack: tab });
	OrdersController.openOrderPage(state, { code: ORDER });
	// The page opens with nothing but the order's code. A button to return a piece shows that the
	// rows have arrived.
	await expect.element(button(/^Return /).first()).toBeVisible();
	// Comes last, so that errors from opening the order don't count in the test.
	raised.mockClear();
}

/** Each step leads from one screen to the next. */
const steps = {
	ask: async (isExchange: boolean) => {
		await button(isExchange ? /^Exchange / : /^Return /)
			.first()
			.click();
		await expect.element(page.getByText("Select reason")).toBeVisible();
	},
	explain: async (isExchange: boolean) => {
		await page.getByText("It has a fault").click();
		await page.getByLabelText("Describe the problem").fill("A loose seam");
		await button("Add a photo").click();
		await expect.element(page.getByAltText("Photo 1")).toBeVisible();
		await button(isExchange ? "Confirm and proceed" : "Confirm").click();
	},
	choose: async (size = "44") => {
		await button(size).click();
		await button("Confirm exchange").click();
	},
	nameAddress: async () => {
		await expect.element(page.getByLabelText("Address*")).toBeVisible();
		await button("Confirm").last().click();
	},
	review: async () => {
		await button(/^Confirm exchange or return/).click();
		await expect.element(page.getByText("Summary of requests")).toBeVisible();
	},
	send: async () => {
		await nextTap();
		await button("Confirm").last().click();
	},
};

/** Adds one piece to the return without the forms, and goes to the summary. */
async function prepare(isExchange: boolean): Promise<void> {
	await begin();
	const { model, orderReturn } = tab.getViewActive() as OrderDetailPage;
	const [row] = model.entries.models;
	// The id is the row's `cid`, which ties the request to its row and which `toBody` leaves out.
	// The new size is only there for an exchange.
	const entry = orderReturn.entries.add({
		id: row?.cid,
		motivationCode: "5",
		description: "A loose seam",
		images: ["/9j/"],
		isExchange,
		entryNumber: Number(COAT),
		...(isExchange && { requestedSku: WANTED }),
	});
	// `orderEntry` is a field of the record and not an attribute, so it can't be handed to `add`
	// with the rest.
	entry.orderEntry = row;
	await steps.review();
}

/** Checks that the shop has the request once and unchanged, and that the customer is thanked. */
async function expectOnce(isExchange: boolean, requestedSku = WANTED) {
	await vi.waitFor(() => expect(isThanked()).toBe(true));
	const returns = await shop.returns(ORDER);
	// Arrays must agree in length here, so a second return fails the check as well as a changed
	// one. The pattern for the image fits both the short sample from `prepare` and a photo added
	// in the form.
	expect(returns).toMatchObject([
		{
			pieces: [
				{
					request: {
						entryNumber: Number(COAT),
						motivationCode: "5",
						description: "A loose seam",
						images: [expect.stringMatching(/^\/9j/)],
						isExchange,
						...(isExchange && { requestedSku }),
					},
				},
			],
		},
	]);
	expect(returns[0]?.pieces).toHaveLength(1);
}

/** Sends the request, and waits until the customer reads a thank-you or an error. */
async function sendInHurry(): Promise<void> {
	// From here on `window.setTimeout` is a mock. It is restored below, once there is a result, so
	// that later steps run at the usual pace.
	hurry();
	await steps.send();
	await vi.waitFor(() =>
		expect(raised.mock.calls.length > 0 || isThanked()).toBe(true),
	);
	vi.mocked(window.setTimeout).mockRestore();
}

/**
 * `isTold` says whether the customer reads an error and has to confirm again. Otherwise the
 * request must come to its thank-you without another tap.
 */
const mishaps: Record<string, { happens: Mishap; isTold: boolean }> = {
	"the answer gets lost": { happens: { loseAnswer: true }, isTold: false },
	"no answer comes": { happens: { drop: true }, isTold: true },
	"the shop breaks down": { happens: { status: 500 }, isTold: true },
	"the token is refused": { happens: { status: 401 }, isTold: false },
};

const wishes = [
	["for the money", false],
	["for another size", true],
] as const;

/**
 * Two wishes times four mishaps make eight tests.
 */
const table = wishes.flatMap(([name, isExchange]) =>
	Object.entries(mishaps).map(
		([mishapName, mishap]) => [name, mishapName, isExchange, mishap] as const,
	),
);

// With status 500, for example, there is no thank-you at first, the customer confirms again, and
// exactly one error was raised. With a lost answer the first tap is enough and `raised` stays at 0
// calls.
test.each(table)(
	"a return %s is sent once when %s",
	async (_name, _mishapName, isExchange, { happens, isTold }) => {
		await prepare(isExchange);
		await shop.misbehave({ ...REQUEST, ...happens });
		await sendInHurry();
		expect(isThanked()).toBe(!isTold);
		if (isTold) await steps.send();
		await expectOnce(isExchange);
		expect(raised).toHaveBeenCalledTimes(Number(isTold));
	},
);

/**
 * Each mishap strikes once at the sending of the return and once at the reading of the order.
 */
const gatewayTable = Object.entries(gatewayMishaps).flatMap(
	([mishapName, mishap]) =>
		[REQUEST, READ].map(
			(request) =>
				[mishapName, request.method, { ...request, ...mishap }] as const,
		),
);

test.each(gatewayTable)(
	"a return is sent once in spite of %s (%s)",
	async (_mishapName, _method, mishap) => {
		await prepare(true);
		await shop.misbehave(mishap);
		await sendInHurry();
		// The customer reads that a request has arrived, even if the shop has refused its copy.
		if (mishap.arriveTwice) expect(raised).not.toHaveBeenCalled();
		// Ends the mishap, so that a second attempt meets a shop that works.
		await shop.behave();
		// Whether the first attempt got through depends on the mishap, so the customer confirms
		// again only without a thank-you.
		if (!isThanked()) await steps.send();
		await expectOnce(true);
	},
);

/**
 * Takes the last match in the document, as several open pages can have a button of the same name.
 */
const goBack = (name = "Back") => button(name).last().click();

test.each(wishes)(
	"the customer goes back from every step to a return %s",
	async (_, isExchange) => {
		await begin();
		await steps.ask(isExchange);
		await goBack("Close");
		await expect
			.element(page.getByText("Select reason"))
			.not.toBeInTheDocument();
		await nextTap();
		await steps.ask(isExchange);
		await steps.explain(isExchange);
		if (isExchange) {
			await expect.element(page.getByText("Available sizes")).toBeVisible();
			await goBack();
			await nextTap();
			await button("Confirm and proceed").click();
			await steps.choose();
			// Without a new address the order's own one counts.
			await expect.element(page.getByLabelText("Address*")).toBeVisible();
			await goBack();
		}
		await steps.review();
		await goBack();
		await nextTap();
		await steps.review();
		// Opening and leaving the summary must not send anything. Only the confirmation that
		// follows does.
		expect(await shop.returns(ORDER)).toEqual([]);
		await steps.send();
		await expectOnce(isExchange);
	},
);

test.each(wishes)(
	"the customer taps every button twice on the way to a return %s",
	async (_, isExchange) => {
		await begin();
		await doubleTap(button(isExchange ? /^Exchange / : /^Return /).first());
		await expect.element(page.getByText("Select reason")).toBeVisible();
		await steps.explain(isExchange);
		if (isExchange) {
			await button("44").click();
			await doubleTap(button("Confirm exchange"));
			await expect.element(page.getByLabelText("Address*")).toBeVisible();
			await nextTap();
			await doubleTap(button("Confirm").last());
		}
		await doubleTap(button(/^Confirm exchange or return/));
		await expect.element(page.getByText("Summary of requests")).toBeVisible();
		await nextTap();
		await doubleTap(button("Confirm").last());
		await expectOnce(isExchange);
		// A page that a second tap had opened again would make the stack higher than two.
		expect(tab.size()).toBe(2);
	},
);

test.each(wishes)(
	"another phone was faster with the return %s",
	async (_, isExchange) => {
		await prepare(isExchange);
		// A record of its own stands for the other phone. Its reason is "6" where `prepare` uses
		// "5", so the last check can tell whose request the shop kept.
		const other = new OrderReturn({ orderCode: ORDER });
		other.entries.add({ motivationCode: "6", entryNumber: Number(COAT) });
		await new Promise<void>((resolve) =>
			other.save(null, { success: () => resolve() }),
		);
		await steps.send();
		// The refused request must still lead to a fresh view of the order, in which the piece
		// counts as returned and nothing is left to confirm.
		await expect.poll(() => countVisible("Return requested")).toBe(1);
		await expect
			.element(button(/^Confirm exchange or return/))
			.not.toBeInTheDocument();
		expect(raised).toHaveBeenCalledOnce();
		expect(isThanked()).toBe(false);
		expect(await shop.returns(ORDER)).toMatchObject([
			{ pieces: [{ request: { motivationCode: "6" } }] },
		]);
	},
);

test.each(wishes)(
	"the size sells out during a return %s",
	async (_, isExchange) => {
		await prepare(isExchange);
		await shop.setStock(WANTED, 0);
		await steps.send();
		// The wanted size plays no part in a return for the money, so that request goes through at
		// the first attempt.
		if (!isExchange) {
			await expectOnce(isExchange);
			return;
		}
		await vi.waitFor(() => expect(raised).toHaveBeenCalled());
		await goBack();
		await button(/^Edit /).click();
		await expect.element(page.getByAltText("Photo 1")).toBeVisible();
		await button("Confirm and proceed").click();
		// Size 44 has no stock now, so the exchange can't be confirmed until the customer picks
		// 48.
		await expect
			.element(button("Confirm exchange"))
			.toHaveAttribute("aria-disabled", "true");
		await steps.choose("48");
		await steps.nameAddress();
		await steps.review();
		// `describeWish` puts the colour before the size, as in "Navy blue, 48", so the pattern
		// leaves the colour open.
		const wish = page.getByText(/^Exchange: .+, 48$/).last();
		await expect.element(wish).toBeVisible();
		await steps.send();
		await expectOnce(isExchange, OTHER);
	},
);

test("a piece that has gone back isn't offered again when the order can't be read", async () => {
	await prepare(false);
	// The summary lies on top by now, so the order's page is fetched from the bottom of the stack
	// and not as the active view.
	const { model } = tab.getViewAtIndex(0) as OrderDetailPage;
	// Replaced only after `prepare`, which needs the real `fetch` to load the rows. From here on
	// each reading fails at once with status 0.
	const read = vi.spyOn(model, "fetch").mockImplementation((options) => {
		options?.error?.(model, { status: 0 } as never, {});
		return undefined as never;
	});
	await steps.send();
	await expectOnce(false);
	expect(read).toHaveBeenCalled();
	// No new answer can have set this, so the mark has to come from the app itself after the
	// request was accepted.
	expect(model.entries.at(0).get("returned")).toBe(true);
	await expect.poll(() => countVisible("Return requested")).toBe(1);
});

test("a size that sells out on the open page can't be confirmed any more", async () => {
	await begin();
	await steps.ask(true);
	await steps.explain(true);
	await button("44").click();
	const confirm = button("Confirm exchange");
	await expect.element(confirm).toHaveAttribute("aria-disabled", "false");
	// Nothing is tapped after this, so the open page has to notice the change of stock by itself.
	await shop.setStock(WANTED, 0);
	await expect.element(confirm).toHaveAttribute("aria-disabled", "true");
});

test("reasons that got lost at the sign-in are read when they are needed", async () => {
	await begin();
	// Empties the reasons that were already loaded, so the form has to ask for them again and runs
	// into the dropped answer.
	context.collections.returnReasons?.reset();
	await shop.misbehave({ path: "/returnreasons", drop: true });
	await steps.ask(false);
	await button("Try again").click();
	// This reason is confirmed without a text or a photo, unlike the fault in `steps.explain`.
	await page.getByText("It's too small").click();
	await button("Confirm").click();
	await expect.poll(() => countVisible("Product being returned")).toBe(1);
});
