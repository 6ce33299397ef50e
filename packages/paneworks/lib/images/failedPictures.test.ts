/*
 * Follows two pictures with the same broken address through three failures: a view that notes its
 * own failure, and a plain image whose events `watchPictures` catches in the document.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import ImageView from "../ImageView";
import { watchPictures } from "./failedPictures";

const BROKEN = "data:image/png;base64,broken";

beforeEach(() => {
	vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
});

afterEach(() => {
	vi.useRealTimers();
	document.body.replaceChildren();
});

test("pictures that failed are asked for again, less and less often", async () => {
	watchPictures();
	const failed = vi.fn();
	const view = new ImageView({ src: BROKEN });
	view.on("error", () => failed("view"));
	const image = new Image();
	image.onerror = () => failed("image");
	image.src = BROKEN;
	document.body.append(view.render().el, image);

	const hasFailed = (times: number) =>
		expect
			.poll(() => failed.mock.calls.flat().sort())
			.toEqual([...Array(times).fill("image"), ...Array(times).fill("view")]);
	await hasFailed(1);
	vi.advanceTimersByTime(5_000);
	await hasFailed(2);
	// The second wait is 2 × 5 = 10 seconds, so after 9 the one timer that both share is still
	// pending.
	vi.advanceTimersByTime(9_000);
	expect(vi.getTimerCount()).toBe(1);
	vi.advanceTimersByTime(1_000);
	await hasFailed(3);
	view.destroy();
});
