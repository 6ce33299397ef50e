/*
 * Renders a rating view into the document and checks its stars, both as drawn and after clicks and
 * keys. Text stands in for the star pictures, so a row can be compared as a string. The tests
 * share one `view` variable, which the cleanup destroys.
 */
import { afterEach, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import RateView, { type RateViewOptions } from "./RateView";
import { requestNextAnimationFrame } from "./utils/requestAnimationFrame";

const chars = { empty: "o", half: "+", full: "*" };
let view: RateView;

afterEach(() => view.destroy());

async function show(options: RateViewOptions): Promise<void> {
	view = new RateView({ chars, ...options });
	document.body.append(view.render().el);
	await frames();
}

function frames(): Promise<void> {
	return new Promise((resolve) => requestNextAnimationFrame(() => resolve()));
}

// Star n is full from a rate of n, and half above n - 1: 3.2 fills three stars and halves the
// fourth.
test.each([
	[{ rate: 0 }, "ooooo"],
	[{ rate: 7 }, "*****"],
	[{ rate: "2.5" }, "**+oo"],
	[{ rate: 3.2 }, "***+o"],
	[{ rate: "none" }, "ooooo"],
	[{ rate: 3, min: "2", max: "4" }, "**o"],
])("%o shows %s", async (options, stars) => {
	await show(options);
	expect(view.el.textContent).toBe(stars);
});

test("taps and arrow keys set whole stars when the rating can be edited", async () => {
	await show({ rate: 2.5, edit: true });
	await userEvent.click(view.el.children[3] as HTMLElement);
	await frames();
	expect(view.value()).toBe(4);
	expect([...view.el.children].map((star) => star.className)).toEqual([
		"full",
		"full",
		"full",
		"full",
		"empty",
	]);
	view.el.focus();
	await userEvent.keyboard("{ArrowLeft}");
	expect(view.update(null).value()).toBe(3);
	// The next call overwrites `view`, so the cleanup would miss this one.
	view.destroy();
	await show({ rate: 1 });
	await userEvent.click(view.el.children[3] as HTMLElement);
	expect(view.value()).toBe(1);
});
