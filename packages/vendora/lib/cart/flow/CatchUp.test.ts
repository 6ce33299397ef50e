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

test("a cart is read again after longer and longer pauses, until it was", () => {
	const catchUp = new CatchUp(() => {
		read();
		catchUp.begin();
	});
	catchUp.begin();
	vi.advanceTimersByTime(7000);
	expect(read).toHaveBeenCalledTimes(3);
	dispatchEvent(new Event("online"));
	expect(read).toHaveBeenCalledTimes(4);
	catchUp.end();
	vi.advanceTimersByTime(60_000);
	dispatchEvent(new Event("online"));
	expect(read).toHaveBeenCalledTimes(4);
});

test("nothing is asked while the app is out of sight, and at once when it's back", () => {
	new CatchUp(read).begin();
	hidden.mockReturnValue(true);
	document.dispatchEvent(new Event("visibilitychange"));
	vi.advanceTimersByTime(60_000);
	expect(read).not.toHaveBeenCalled();
	hidden.mockReturnValue(false);
	document.dispatchEvent(new Event("visibilitychange"));
	vi.advanceTimersByTime(60_000);
	expect(read).toHaveBeenCalledTimes(1);
});

test("a cart that is being paid stays as it is until that has ended", () => {
	const catchUp = new CatchUp(read);
	catchUp.begin();
	catchUp.hold();
	catchUp.begin();
	vi.advanceTimersByTime(60_000);
	dispatchEvent(new Event("online"));
	expect(read).not.toHaveBeenCalled();
	catchUp.release();
	vi.advanceTimersByTime(60_000);
	expect(read).toHaveBeenCalledTimes(1);
});
