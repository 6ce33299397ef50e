/*
 * Runs mapLimit with timers to watch order and overlap, then with tasks that answer at once to see
 * how it ends.
 */
import { expect, test, vi } from "vitest";
import { mapLimit } from "./mapLimit";

test("tasks run side by side up to the limit, and their results come in order", async () => {
	let [running, most] = [0, 0];
	const results = await new Promise((resolve) =>
		mapLimit(
			[30, 10, 20, 1, 5],
			2,
			(ms, done) => {
				// The count rises before the timer and falls inside it, so `most` keeps the
				// highest number of tasks under way.
				most = Math.max(most, ++running);
				setTimeout(() => {
					running--;
					done(null, ms);
				}, ms);
			},
			(_error, results) => resolve(results),
		),
	);
	expect(results).toEqual([30, 10, 20, 1, 5]);
	expect(most).toBe(2);
});

test("the first failure ends it, and an empty list ends at once", () => {
	const done = vi.fn();
	const run = vi.fn((item: number, end) => end(item === 2 && "two"));
	mapLimit([1, 2, 3], 2, run, done);
	// Item 1 hands over false, which is no failure; item 2 ends the run, so item 3 doesn't start.
	expect(run).toHaveBeenCalledTimes(2);
	mapLimit([], 2, run, done);
	expect(done.mock.calls.map(([error]) => error)).toEqual(["two", null]);
});
