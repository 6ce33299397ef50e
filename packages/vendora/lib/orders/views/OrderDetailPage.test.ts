/*
 * Runs the order page in a real browser against answers written by hand, without a shop. row() and
 * shopHas() build an answer, open() makes an order of it and shows its page, and renew() gives the
 * same order a later answer. The order and the page are shared variables that the tests set anew,
 * so a test has to open its page before it uses read() or buttons(). Requests for a return are put
 * straight into the page's orderReturn, tied to a row by its cid.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import { nextTap } from "../../../../../tests/support/nextTap";
import {
	enterCountry,
	openScreen,
} from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import type { Attributes } from "../../core/records/CoreModel";
import Order from "../Order";
import OrderDetailPage from "./OrderDetailPage";

const money = (value: number) => ({ value, currencyIso: "EUR" });

/**
 * The code doubles as the summary, so a piece can be found by its text. Fields in `more` win, and
 * a product given there replaces the whole product, so an empty one has no code.
 */
const row = (code: string, more: Attributes = {}): Attributes => ({
	entryType: "SHIPPING",
	entryNumber: "007841",
	status: "DELIVERED",
	statusDisplay: "Delivered",
	quantity: 1,
	originalPrice: money(399),
	basePrice: money(374),
	product: { code, summary: code },
	...more,
});

let order: Order;
let page: OrderDetailPage;

useApp({ shop: "none", views: true });

beforeAll(() => {
	// Names the product code that the first test uses for its gift card row.
	const settings = { exchange: true, giftcard: { code: "gift card" } };
	enterCountry(settings as never);
});

/**
 * `more` is spread last, so a test can also take a field away, such as the date with undefined.
 */
const shopHas = (entries: Attributes[], more: Attributes = {}) => ({
	code: "10482317",
	placed: "2026-12-12T10:03:58+0000",
	returnable: "Y",
	changeable: "Y",
	entries,
	...more,
});

/**
 * Returns after the total is visible, so that a test can read the page at once.
 */
async function open(answer: Attributes): Promise<void> {
	order = new Order(answer);
	const state = openScreen();
	page = new OrderDetailPage({ state, model: order });
	context.viewstack.pushView(page);
	await vi.waitFor(() => expect(page.rendered).toBe(true));
	await expect.element(screen.getByText("Subtotal")).toBeVisible();
}

/** Gives the order another answer of the shop. */
function renew(answer: Attributes): void {
	// No request runs here, so the "sync" that would follow one is raised by hand.
	order.set(order.parse(answer));
	order.trigger("sync", order);
}

/** The texts of the visible elements, with spaces between their parts. */
const read = (selector: string) =>
	page
		.$(`${selector}:visible`)
		.get()
		.map(({ childNodes }) =>
			Array.from(childNodes, ({ textContent }) => textContent?.trim())
				.join(" ")
				.trim(),
		);

const buttons = () => read(".request button");

// Ends spies such as the one on window.open, which would otherwise last into the next test.
beforeEach(() => {
	vi.restoreAllMocks();
});

test("pieces stand below their return, parcel or state", async () => {
	await open(
		shopHas([
			row("gift card", { entryNumber: "1", trackingNumber: "GIFTCARD" }),
			row("coat", { status: "SHIPPED" }),
			row("scarf", { status: "CANCELLED", entryNumber: "3" }),
			row("bag", { entryType: "WAITING", entryNumber: "WAITING" }),
			row("", {
				entryType: "RETURN",
				entryNumber: "9",
				quantity: 0,
				product: {},
			}),
			// A return can have the same number as a parcel.
			row("boots", {
				entryType: "RETURN",
				entryNumber: "1",
				returned: true,
				returnable: true,
				changeable: true,
			}),
		]),
	);
	// Returns come first, then parcels, cancelled pieces and pieces not sent yet. The coat stands
	// below number 2 although its entryNumber is 007841, and the gift card's parcel has no heading
	// in this list.
	expect(read(".group-header h2")).toEqual([
		"Return no. 9",
		"Return no. 1",
		"Shipping no. 2",
		"Deleted products",
		"Products not yet shipped",
	]);
	expect(page.$(".canceled-return .order-entry")).toHaveLength(0);
	expect(page.$(".order-return-wrapper .order-entry")).toHaveLength(1);
	// The boots may be returned and exchanged by their own flags, but they are marked as returned,
	// so they offer no buttons.
	expect(read(".order-return-wrapper .request button")).toEqual([]);
	// Six rows give five pieces, because the return with quantity 0 has no product to show.
	expect(page.$(".order-entry")).toHaveLength(5);
	// A gift card has neither a colour nor a size.
	const giftCard = page.$(".order-shipment-wrapper .order-entry").first();
	expect(giftCard.text()).toContain("gift card");
	expect(giftCard.find(".note:visible").text()).not.toMatch(/Size: \S/);
});

test.each([
	["https://carrier.example/1", true],
	["javascript:alert(1)", false],
	["tel:+39051", false],
	[null, false],
])("a parcel can be followed at %s: %s", async (address, isPossible) => {
	const parcel = { status: "SHIPPED", trackingInformation: address };
	const cancelled = row("scarf", { status: "CANCELLED" });
	await open(shopHas([cancelled, row("coat", parcel)]));
	// The cancelled scarf comes first in the answer but isn't counted as a parcel, so the coat's
	// parcel is number 1.
	await vi.waitFor(() => expect(read("h2")).toContain("Shipping no. 1"));
	const track = screen.getByRole("button", { name: "Track" });
	expect(track.elements()).toHaveLength(Number(isPossible));
	if (!isPossible) return;
	// Keeps the browser from really opening a window.
	const opened = vi.spyOn(window, "open").mockReturnValue(null);
	await track.click();
	expect(opened).toHaveBeenCalledWith(address, "_blank", "noopener");
});

test("an order without its date shows everything else", async () => {
	await open(shopHas([row("coat")], { placed: undefined }));
	expect(page.$(".order-entry:visible")).toHaveLength(1);
});

test("for an unknown order the page shows the shop's words", async () => {
	// open() can't be used here, because it waits for the total and this order has no rows or
	// prices.
	order = new Order({ code: "1" });
	page = new OrderDetailPage({ state: openScreen(), model: order });
	context.viewstack.pushView(page);
	await vi.waitFor(() => expect(page.rendered).toBe(true));
	const message = "We find no order of yours with this number";
	const answer = { errors: [{ subject: "code", message }] };
	order.trigger("error", order, { status: 404, ...answer });
	await expect.element(screen.getByText(message)).toBeVisible();
});

test("markup in the shop's answers shows as text", async () => {
	const evil = '<img src="x" onerror="window.broken=1">';
	await open(
		shopHas([row(evil, { statusDisplay: evil })], {
			statusDisplay: evil,
			deliveryAddress: { firstName: evil, line1: evil },
		}),
	);
	expect(page.$("img[onerror]")).toHaveLength(0);
	// Shows that the text is still there, and wasn't merely dropped together with the image.
	expect(page.$(".js-recipient-value").text()).toContain(evil);
});

test.each<[string, Attributes, string[]]>([
	["nothing more", {}, ["Subtotal", "Shipping", "Total"]],
	[
		"a coupon, points and fees",
		{
			promoCode: "BENVENUTA10",
			totalFidelityDiscountAvailable: money(25),
			totalTax: money(3),
			deliveryCost: money(5.9),
		},
		[
			"Promotional code BENVENUTA10",
			"Fidelity discount coupon - € 25,00",
			"Shipping € 5,90",
			"Fees € 3,00",
		],
	],
	[
		"null everywhere",
		{ totalTax: null, deliveryCost: null, totalPrice: null },
		["Shipping Free"],
	],
])("an order with %s shows the parts of its total", async (_, more, lines) => {
	await open(shopHas([row("coat")], more));
	// The separator keeps a line from matching across two pairs. A line may be just the start of a
	// pair, as "Shipping" is of "Shipping Free".
	const texts = read(".order-footer .pair").join("|");
	for (const line of lines) expect(texts).toContain(line);
});

test("a request stays with its piece, whose buttons return when it is cancelled", async () => {
	// Each piece starts with one button: the coat can't be exchanged and the scarf can't be
	// returned. That makes it plain which piece a button belongs to.
	const coat = row("coat", { changeable: false });
	await open(
		shopHas([coat, row("scarf", { returnable: false, changeable: true })]),
	);
	const expectButtons = (...names: string[]) =>
		vi.waitFor(() => expect(buttons()).toEqual(names));
	await expectButtons("Return", "Exchange");
	const [first] = order.entries.models;
	const ask = () => {
		// The request has the cid of the row as its id, so it can stay with its piece only if the
		// row keeps its record when a new answer comes.
		const request = { id: first?.cid, motivationCode: "1" };
		page.orderReturn.entries.add(request).orderEntry = first;
	};
	ask();
	await expectButtons("Edit", "Cancel request", "Exchange");
	// With the next answer the rows change places.
	renew(
		shopHas([
			row("scarf", { changeable: true }),
			{ ...coat, fidelityPoints: 3 },
		]),
	);
	// The scarf now comes first and has both buttons, as its new row no longer rules out a return.
	// The request has moved to second place with the coat.
	await expectButtons("Return", "Exchange", "Edit", "Cancel request");
	await screen.getByRole("button", { name: "Cancel request" }).click();
	await expectButtons("Return", "Exchange", "Return");
	const next = screen.getByRole("button", { name: /^Return/ }).last();
	// The clicked button is gone after the cancellation, so the focus has to move to the coat's
	// "Return", the last one on the page.
	await expect.element(next).toHaveFocus();

	// The piece was returned from another phone.
	ask();
	renew(shopHas([{ ...coat, returned: true, returnable: true }]));
	// Checked without waiting: the request must be gone as soon as "sync" has been handled. The
	// mark as returned outweighs returnable, which is still true.
	expect(page.orderReturn.entries).toHaveLength(0);
	await expectButtons();
	expect(read(".js-returned")).toEqual(["Return requested"]);
});

test("an address for an exchange stays as it was typed, and is removed together with the exchange", async () => {
	const deliveryAddress = {
		firstName: "Giulia",
		line1: "Via Santo Stefano 41",
	};
	const coat = row("coat", { changeable: true });
	await open(shopHas([coat], { deliveryAddress }));
	const address = create("Address", { line1: "Via Nuova 1" });
	const { entries } = page.orderReturn;
	entries.add({ id: order.entries.at(0).cid, isExchange: true }).orderEntry =
		order.entries.at(0);
	page.orderReturn.sendTo(address);
	// The address was set without its form, so the event that tells the page about it is raised by
	// hand.
	page
		.getSubView(`shipment-entry-${order.entries.at(0).cid}`)
		?.trigger("confirm-shipping-address-change");
	// This answer brings the order's own address again, which must not take the place of the typed
	// one.
	renew(shopHas([coat], { deliveryAddress, statusDisplay: "Delivered" }));
	await expect.element(screen.getByText("Via Nuova 1")).toBeVisible();
	expect(page.orderReturn.shippingAddress).toBe(address);
	await screen.getByRole("button", { name: "Cancel request" }).click();
	await expect.element(screen.getByText("Via Santo Stefano 41")).toBeVisible();
});

test("an exchange isn't sent to the store in which the order was collected", async () => {
	const deliveryMode = { code: env.CLICK_AND_COLLECT_METHOD_ORDER_DETAIL };
	const store = { firstName: "Giulia", line1: "Via dell'Indipendenza 26" };
	const answer = { deliveryMode, deliveryAddress: store };
	await open(shopHas([row("coat", { changeable: true })], answer));
	const piece = order.entries.at(0);
	const request = { id: piece.cid, isExchange: true };
	page.orderReturn.entries.add(request).orderEntry = piece;
	await screen.getByRole("button", { name: /^Confirm exchange/ }).click();
	const street = screen.getByLabelText("Address*");
	// The order's address is that of the store here, so the form has to start empty instead of
	// offering it.
	await expect.element(street).toHaveValue("");
	page.orderReturn.sendTo(create("Address", { line1: "Via Nuova 1" }));
	context.viewstack.popView();
	await nextTap();
	// The same button leads on to the summary this time, because the request now has an address.
	await screen.getByRole("button", { name: /^Confirm exchange/ }).click();
	await expect.element(screen.getByText("Summary of requests")).toBeVisible();
});

test("when an answer about the stock gets lost, the customer doesn't read 'no longer available'", async () => {
	const alert = vi.fn();
	Object.assign(context, { dialogs: { alert } });
	// Listens before the click, since an event raised earlier would be missed and the test would
	// wait in vain.
	const received = new Promise((resolve) =>
		context.pubsub.once("error", resolve),
	);
	await open(shopHas([row("scarf", { returnable: false, changeable: true })]));
	const [scarf] = order.entries.models;
	const offline = new Error("Offline");
	if (scarf)
		vi.spyOn(scarf, "checkIfAvailableStocksForVariants").mockImplementation(
			(done) => done?.(false, offline),
		);
	await screen.getByRole("button", { name: "Exchange" }).click();
	// Waiting for the error first makes the next check count, because by then the failure has been
	// handled.
	expect(await received).toBe(offline);
	expect(alert).not.toHaveBeenCalled();
});
