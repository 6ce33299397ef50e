/*
 * Tests the list of orders in a browser, against a shop that can be told to lose or change its
 * answers. The signed-in user is shared by all tests, so `beforeEach` empties the orders and opens
 * a new page. Opening the page isn't relied on to fill the list: tests that need rows call `fetch`
 * first. The spies `raised` and `received` catch the errors and messages that the app raises.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import type { ViewStack } from "layerdeck";
import type { User } from "vendora";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import { openScreen, signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import Order from "../Order";
import OrdersController from "../OrdersController";
import OrderClaimModal from "./OrderClaimModal";
import OrdersListItemView from "./OrdersListItemView";

/** An order that was placed without an account, and a number that no order has. */
const GUESTS = "10459031";
const UNKNOWN = "10459";

const shop = useApp({ views: true, country: {} });
let user: User;
let viewstack: ViewStack;
const raised = vi.fn();
const received = vi.fn();

beforeAll(async () => {
	user = await signIn();
});

beforeEach(() => {
	raised.mockClear();
	received.mockClear();
	// The old handlers go first, so that the spies aren't attached once more for each test. This
	// comes before the page opens, so its own handlers aren't removed.
	context.pubsub.off().on("error", raised).on("notify", received);
	user.orders.reset();
	// `reset` empties the collection, but the page goes by this flag to tell a first read from a
	// later one. If it stayed true, a lost answer would not bring up "Try again".
	user.orders.fetched = false;
	OrdersController.openOrdersPage(openScreen());
	({ viewstack } = context);
});

/** Reads the orders, and tells whether they have come. */
const fetch = () =>
	new Promise<boolean>((resolve) =>
		OrdersController.fetchOrders((failure) => resolve(!failure)),
	);

/**
 * A row without an order has opacity 0, so this leaves out rows that are there but show nothing.
 */
const rows = () =>
	Array.from(
		viewstack.el.querySelectorAll<HTMLElement>(".orders-list-item"),
	).filter(({ style }) => style.opacity === "1");

test("the newest order comes first, with its state, total and recipient", async () => {
	expect(await fetch()).toBe(true);
	await expect.element(screen.getByText("Order no. 10482901")).toBeVisible();
	const [first, , third] = rows();
	expect(first?.className).toContain("available-on-store");
	// The `s` flag lets the dots run across line breaks. The pattern also fixes the sequence:
	// state, total, recipient.
	expect(first?.textContent).toMatch(
		/Ready in the store.*€ 109,00.*Giulia Ferri/s,
	);
	// Points have paid 25 of this order, so the full price stands before the total.
	expect(third?.textContent).toContain("€ 598,00 € 573,00");
	expect(first?.offsetHeight).toBe(176);
});

test("the customer can try again after a lost answer, and reads when there are no orders", async () => {
	await shop.misbehave({ path: "/orders", loseAnswer: true });
	expect(await fetch()).toBe(false);
	const retry = screen.getByRole("button", { name: "Try again" });
	await expect.element(retry).toBeVisible();
	// The next answer is an empty body, which the page has to take as no orders and not as another
	// failure.
	await shop.misbehave({ path: "/orders", body: {} });
	await retry.click();
	await expect.element(screen.getByText("No order")).toBeVisible();
	await expect.element(retry).not.toBeInTheDocument();
});

test("a row that is used again shows nothing of the order before", async () => {
	const view = new OrdersListItemView({
		model: new Order({ status: "SHIPPED", statusDisplay: "Shipped" }),
	} as never);
	// Without its other classes, the row's whole class name can be compared. A state class left
	// from the order before would then fail the test.
	view.el.className = "";
	view.render();
	await vi.waitFor(() => expect(view.el.className).toBe("shipped"));
	// The first case has a state without a class of its own. The second has no text for its state,
	// so "Shipped" or "Done" must not remain.
	for (const [order, mark, text] of [
		[{ status: "COMPLETED", statusDisplay: "Done" }, "processing", "Done"],
		[{ status: "CANCELLED" }, "cancelled", ""],
		[{ status: "DELIVERED", statusDisplay: "Here" }, "delivered", "Here"],
	] as const) {
		view.setModel(new Order(order)).render();
		await vi.waitFor(() => expect(view.el.className).toBe(mark));
		const status = view.$(".js-status:not([hidden])");
		expect(status.text()).toBe(text);
	}
	view.destroy();
});

test("rows get a line for points when the loyalty card comes late", async () => {
	await fetch();
	const { fidelityCard } = user;
	const code = fidelityCard.get("code");
	// A set with one value means that all visible rows have the same height.
	const heights = () => new Set(rows().map(({ offsetHeight }) => offsetHeight));
	// With this code the customer counts as having no card, so rows shrink from 176 to 151.
	fidelityCard.set({ code: "-" });
	await expect.poll(heights).toEqual(new Set([151]));
	const points = screen.getByText("Fidelity points earned").first();
	// The line may be hidden or not be there at all. Both count as not visible.
	expect(points.query()?.checkVisibility() ?? false).toBe(false);
	// Brings the line back, and also leaves the shared user as the test found it.
	fidelityCard.set({ code });
	await expect.poll(heights).toEqual(new Set([176]));
	await expect.element(points).toBeVisible();
});

test("an order that was placed without an account is added, if the shop knows it", async () => {
	const done = vi.fn();
	const claim = async (code: string) => {
		OrderClaimModal.showModal({}, done);
		const field = screen.getByLabelText("Order number");
		await field.fill(code);
		await screen.getByRole("button", { name: "Retrieve the order" }).click();
		return field;
	};
	const field = await claim(" ");
	await expect
		.element(screen.getByText("The order number is mandatory"))
		.toBeVisible();
	await screen.getByRole("button", { name: "Close" }).click();
	await expect.element(field).not.toBeInTheDocument();
	// Closing the modal calls `done` once, without arguments. A failure would pass an error, and
	// success passes null.
	expect(done.mock.calls).toEqual([[]]);

	await claim(UNKNOWN);
	await vi.waitFor(() => expect(done).toHaveBeenCalledTimes(2));
	// The failure reaches both the caller and the "error" event, and no message of success is
	// raised.
	expect(done.mock.lastCall?.[0]).toMatchObject({ status: 404 });
	expect(raised).toHaveBeenCalledOnce();
	expect(received).not.toHaveBeenCalled();

	// The old modal has to be gone, or the label would match two fields.
	await expect.element(field).not.toBeInTheDocument();
	// The spaces around the number must not matter: the order is found under the bare number
	// below.
	await claim(` ${GUESTS} `);
	await vi.waitFor(() => expect(received).toHaveBeenCalledOnce());
	expect(done.mock.lastCall?.[0]).toBeNull();
	await fetch();
	expect(user.orders.get(GUESTS)).toBeDefined();
});

test("the orders close when the customer signs out", async () => {
	await fetch();
	expect(viewstack.size()).toBe(1);
	// The stack is checked right after the event, so the page has to close at once and not after
	// an animation.
	context.pubsub.trigger("auth:logout");
	expect(viewstack.size()).toBe(0);
});
