/*
 * Takes a tip through its possible ends and checks what `done` receives when it is closed,
 * declined or not shown. The steps of the first test build on each other, because the device's
 * count carries over from one tip to the next.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "../../../../../../tests/support/services";
import { useApp } from "../../../../../../tests/support/useApp";
import TooltipView from "./TooltipView";

const options = {
	tooltipId: "tip",
	tooltipKey: "here",
	limitNumberOfShow: 2,
	content: [{ label: "Tap the heart" }],
	buttonCloseText: "I see",
	buttonHideText: "Never again",
};

const done = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(() => {
	done.mockClear();
	openScreen();
});

async function answer(button: string): Promise<void> {
	TooltipView.show(options, done);
	await page.getByRole("button", { name: button }).click();
	await expect.element(page.getByText("Tap the heart")).not.toBeInTheDocument();
}

test("a tip is shown up to its limit, or until the customer declines it", async () => {
	await answer("I see");
	TooltipView.show(options, done);
	// Popping the view without a tap on its buttons also counts as closing it, through `onPop`.
	// This is the second closing, so the limit of 2 is reached.
	context.viewstack.popView(context.viewstack.getViewActive());
	expect(done.mock.calls).toEqual(Array(2).fill([null, true, false]));
	expect(TooltipView.show(options, done)).toBeUndefined();
	// A tip that isn't shown calls `done` from a timeout, after `show` has returned.
	await vi.waitFor(() =>
		expect(done).toHaveBeenLastCalledWith(null, false, false),
	);

	// The key is part of the name of the counter, so the new tip starts from 0.
	options.tooltipKey = "there";
	await answer("Never again");
	expect(done).toHaveBeenLastCalledWith(null, false, true);
	// Declining stores the limit itself as the count, so one answer is enough to stop the tip.
	expect(TooltipView.show(options)).toBeUndefined();
});

test("the space beside a tip without buttons is a button for screen readers", async () => {
	const { tooltipId, content } = options;
	const isBare = { hideCloseIcon: true, closeOnOverlayTap: true };
	TooltipView.show({ tooltipId, content, ...isBare }, done);
	const beside = page.getByRole("button", { name: "Close" });
	await beside.click({ position: { x: 1, y: 1 } });
	expect(done).toHaveBeenCalledWith(null, true, false);
});
