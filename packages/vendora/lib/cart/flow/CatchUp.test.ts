/*
 * Checks when `CatchUp` looks for the cart again, with fake timers, a spied `document.hidden` and
 * real events on the window and the document.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CatchUp } from "./CatchUp";

const read = vi.fn();
const hidden = vi.spyOn(document, "hidden", "get");

beforeEach(() => {
	vi.useFakeTimers();
	read.mockClear();
	hidden.mockReturnValue(false);
});

afterEach(() => vi.useRealTimers());

test("the cart is looked for again after longer and longer pauses, until it was read", () => {
	// The callback begins again, as after another failed attempt, so the pauses grow.
	const catchUp = new CatchUp(() => {
		read();
		catchUp.begin();
	});
	catchUp.begin();
	// The pauses are 1, 2 and 4 seconds, so the reads come after 1000, 3000 and 7000 ms.
	vi.advanceTimersByTime(7000);
	expect(read).toHaveBeenCalledTimes(3);
	dispatchEvent(new Event("online"));
	expect(read).toHaveBeenCalledTimes(4);
	catchUp.end();
	vi.advanceTimersByTime(60_000);
	dispatchEvent(new Event("online"));
	expect(read).toHaveBeenCalledTimes(4);
});

test("nothing is read while the app is in the background, and at once when it's back", () => {
	new CatchUp(read).begin();
	hidden.mockReturnValue(true);
	document.dispatchEvent(new Event("visibilitychange"));
	vi.advanceTimersByTime(60_000);
	expect(read).not.toHaveBeenCalled();
	hidden.mockReturnValue(false);
	document.dispatchEvent(new Event("visibilitychange"));
	// The read at the return has removed the timer and the listeners, so no second one follows.
	vi.advanceTimersByTime(60_000);
	expect(read).toHaveBeenCalledTimes(1);
});

test("nothing is read during a payment", () => {
	const catchUp = new CatchUp(read);
	catchUp.begin();
	catchUp.hold();
	// While held, this only marks the search as due. `release` then starts the timer.
	catchUp.begin();
	vi.advanceTimersByTime(60_000);
	dispatchEvent(new Event("online"));
	expect(read).not.toHaveBeenCalled();
	catchUp.release();
	vi.advanceTimersByTime(60_000);
	expect(read).toHaveBeenCalledTimes(1);
});
