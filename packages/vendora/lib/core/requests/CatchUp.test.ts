/*
 * Drives `CatchUp` with fake timers and a faked `document.hidden`, so that long pauses pass at
 * once and the app can go to the background. `read` is the work, and its calls count the attempts.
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

test("tries again after longer and longer pauses, until it is ended", () => {
	const catchUp = new CatchUp(() => {
		read();
		catchUp.begin();
	});
	catchUp.begin();
	// The pauses of 1000, 2000 and 4000 ms put the attempts at 1000, 3000 and 7000 ms.
	vi.advanceTimersByTime(7000);
	expect(read).toHaveBeenCalledTimes(3);
	dispatchEvent(new Event("online"));
	expect(read).toHaveBeenCalledTimes(4);
	catchUp.end();
	vi.advanceTimersByTime(60_000);
	dispatchEvent(new Event("online"));
	expect(read).toHaveBeenCalledTimes(4);
});

test("does nothing in the background, and tries at once when the app is back", () => {
	new CatchUp(read).begin();
	hidden.mockReturnValue(true);
	document.dispatchEvent(new Event("visibilitychange"));
	// The timer fires while the app is hidden. That attempt returns early and keeps its listeners,
	// so the next `visibilitychange` can still start the work.
	vi.advanceTimersByTime(60_000);
	expect(read).not.toHaveBeenCalled();
	hidden.mockReturnValue(false);
	document.dispatchEvent(new Event("visibilitychange"));
	vi.advanceTimersByTime(60_000);
	expect(read).toHaveBeenCalledTimes(1);
});

test("does nothing while it is held", () => {
	const catchUp = new CatchUp(read);
	catchUp.begin();
	catchUp.hold();
	// While held, this only marks the work as due; `release` then plans it.
	catchUp.begin();
	vi.advanceTimersByTime(60_000);
	dispatchEvent(new Event("online"));
	expect(read).not.toHaveBeenCalled();
	catchUp.release();
	vi.advanceTimersByTime(60_000);
	expect(read).toHaveBeenCalledTimes(1);
});
