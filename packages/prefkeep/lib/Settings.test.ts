/*
 * Checks that settings survive in the local storage, expire on time and fall back to memory.
 */
import { afterEach, expect, test, vi } from "vitest";
import { Settings } from "./Settings";

/**
 * The tests share this instance. Clearing the storage doesn't clear the values that it holds in
 * memory.
 */
const settings = new Settings();

afterEach(() => {
	localStorage.clear();
	vi.restoreAllMocks();
	vi.useRealTimers();
});

test.each([true, false, 0, 12.5, "", "b|true", "until|1|b|true", { a: [1] }])(
	"%j comes back as it was stored",
	(value) => {
		settings.set("key", value);
		// A new instance has no values in memory, so this one must come from the storage. Texts
		// that look like stored records survive, because "s|" is put before them.
		expect(new Settings().get("key")).toEqual(value);
	},
);

test("true is stored in the form that the boot page reads", () => {
	settings.set("app:started", true);
	expect(localStorage.getItem("app:started")).toBe("b|true");
});

test("a value is gone when its lifetime is over", () => {
	vi.useFakeTimers();
	settings.set("key", true, { minutes: 15 });
	// One millisecond before 900,000 the value is still there. At exactly that time it has
	// expired.
	vi.advanceTimersByTime(15 * 60_000 - 1);
	expect(settings.get("key")).toBe(true);
	vi.advanceTimersByTime(1);
	expect(settings.get("key")).toBeUndefined();
});

test("an unknown text counts as no value, and with a full storage a value lasts for this run", () => {
	// The letter is known, but the JSON after it is broken.
	localStorage.setItem("rubbish", "o|{");
	expect(settings.get("rubbish")).toBeUndefined();
	vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
		throw new DOMException("full", "QuotaExceededError");
	});
	settings.set("key", 1);
	expect(settings.get("key")).toBe(1);
});
