/*
 * Takes one return through the page in a browser, from an abandoned tick to the accepted request.
 * All steps share one page and one model, so each starts from the state that the step before has
 * left. The stubbed dialog stands in for the customer's last confirmation, and the shop behind
 * `useApp` tells whether the return has arrived.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { beforeAll, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import {
	enterCountry,
	openScreen,
} from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";

const ORDER = "10480952";

const shop = useApp({ views: true, customer: true });

beforeAll(() => {
	const settings = { customerServicePhoneNumber: "+39 051-555 0100" };
	// Answers at once with button 2. The page has to take this as a yes, or nothing would be sent
	// at the end.
	const confirm = (_question: unknown, done: (button: number) => void) =>
		done(2);
	enterCountry(settings);
	Object.assign(context, {
		dialogs: { confirm },
	});
});

test("a ticked piece needs a reason, and is unticked without one", async () => {
	const order = create("Order", { code: ORDER });
	// The page reads the entries of the order while it renders and doesn't listen for later ones,
	// so they must be there first.
	await new Promise((success) => order.fetch({ success }));
	const state = openScreen();
	const model = create("OrderReturn", { orderCode: ORDER });
	const page = create("OrderReturnPage", { state, order, model });
	context.viewstack.pushView(page);
	const received = vi.fn();
	context.pubsub.on("notify", received);

	const boxes = screen.getByRole("checkbox", { name: "Return" });
	const confirm = screen.getByRole("button", { name: /^Confirm return/ });
	const reason = screen.getByText("It's too small");
	await expect
		.element(confirm)
		.toHaveTextContent("Confirm return (0 products)");
	await boxes.first().click();
	await expect.element(reason).toBeVisible();
	await screen.getByRole("button", { name: "Close" }).click();
	await expect.element(boxes.first()).not.toBeChecked();
	expect(model.entries).toHaveLength(0);

	await boxes.first().click();
	await reason.click();
	await screen.getByRole("button", { name: "Confirm", exact: true }).click();
	await expect.element(confirm).toHaveTextContent("Confirm return (1 product)");
	expect(model.toBody().entries).toEqual([
		{
			motivationCode: "1",
			entryNumber: order.entries.at(0).product.get("code"),
		},
	]);
	await confirm.click();
	// The page closes in the same callback that raises "notify", so the message is out once the
	// page is destroyed.
	await vi.waitFor(() => expect(page.isDestroyed()).toBe(true));
	expect(received).toHaveBeenCalledWith("The order return has been accepted");
	expect(await shop.returns(ORDER)).toHaveLength(1);
});
