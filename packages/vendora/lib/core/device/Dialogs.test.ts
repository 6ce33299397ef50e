/*
 * Checks that native dialogs hold the screen's orientation while they are open, and that the
 * browser's dialogs stand in when there is no plugin. On the native path there are 100 ms before
 * the dialog opens and another 100 ms between its answer and the caller's callback, which fake
 * timers step through. The browser path answers within the call itself.
 */
import context from "ambientbox";
import device from "gadgetinfo";
import { Cache } from "stashbox";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import Dialogs from "./Dialogs";

beforeEach(() => {
	vi.useFakeTimers();
	context.cache = new Cache();
	context.device = device;
});

afterEach(() => {
	// The browser test relies on this, since a plugin left behind would be used in place of
	// `window.confirm`.
	delete window.plugins;
	vi.restoreAllMocks();
	vi.useRealTimers();
});

test("the screen doesn't turn while a native dialog is open", () => {
	const calls: unknown[] = [];
	// Locking, unlocking and the answer go into one list, so their order is checked as well.
	const note =
		(name: string) =>
		(...args: unknown[]) =>
			calls.push([name, ...args]);
	const confirm = vi.fn();
	window.plugins = {
		dialogs: { confirm },
		orientation: { lock: note("lock"), unlock: note("unlock") },
	};
	const labels = ["Keep", "Delete"];
	Dialogs.confirm("Delete it?", note("answer"), "Wishlist", labels);
	expect(calls).toEqual([["lock", "portrait"]]);
	vi.advanceTimersByTime(99);
	expect(confirm).not.toHaveBeenCalled();
	vi.advanceTimersByTime(1);
	expect(confirm).toHaveBeenCalledExactlyOnceWith(
		"Delete it?",
		expect.any(Function),
		"Wishlist",
		labels,
	);
	// The second argument is the callback that the plugin received; calling it with 2 plays a
	// press on "Delete".
	confirm.mock.lastCall?.[1](2);
	vi.advanceTimersByTime(99);
	expect(calls.slice(1)).toEqual([["unlock"]]);
	vi.advanceTimersByTime(1);
	expect(calls.slice(2)).toEqual([["answer", 2]]);
});

test("a dialog neither locks nor unlocks a phone that the start has locked upright", () => {
	const orientation = { lock: vi.fn(), unlock: vi.fn() };
	// This dialog is answered as soon as it opens, so the 200 ms below are the two waits alone:
	// 100 before it and 100 after. They pass even though nothing is locked or unlocked.
	const alert = vi.fn((_message, closed) => closed());
	window.plugins = { dialogs: { alert }, orientation };
	context.cache.set("lockOrientation", "portrait");
	const done = vi.fn();
	Dialogs.alert({ message: "Saved", title: "Cart", buttonName: "OK" }, done);
	vi.advanceTimersByTime(199);
	expect(done).not.toHaveBeenCalled();
	vi.advanceTimersByTime(1);
	expect(done).toHaveBeenCalledOnce();
	expect(alert.mock.lastCall).toEqual([
		"Saved",
		expect.any(Function),
		"Cart",
		"OK",
	]);
	expect(orientation.lock).not.toHaveBeenCalled();
	expect(orientation.unlock).not.toHaveBeenCalled();
});

// Confirming gives button 2 and refusing gives 1. An empty text is still an answer and stays in
// `input1`, whereas null, from a cancelled prompt, leaves the field out. "007" stays a string,
// with its zeros.
test.each([
	[true, 2, "007", { buttonIndex: 2, input1: "007" }],
	[true, 2, "", { buttonIndex: 2, input1: "" }],
	[false, 1, null, { buttonIndex: 1 }],
])(
	"in a browser, the dialogs answer at once (confirmed: %j)",
	(ok, button, text, answer) => {
		vi.spyOn(window, "confirm").mockReturnValue(ok);
		const prompt = vi.spyOn(window, "prompt").mockReturnValue(text);
		const done = vi.fn();
		Dialogs.confirm("Sure?", done);
		expect(done).toHaveBeenLastCalledWith(button);
		Dialogs.prompt({ message: "Code", defaultText: "0" }, done);
		expect(done).toHaveBeenLastCalledWith(answer);
		expect(prompt).toHaveBeenCalledWith("Code", "0");
	},
);
