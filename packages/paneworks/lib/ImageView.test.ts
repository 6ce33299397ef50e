/*
 * Checks how an image view fits, loads, replaces and reports its picture. The pictures are data
 * addresses, so no test depends on a server. Each test shows a view, lets a fixed time pass and
 * compares the collected events and the state of the image element. The variable `view` holds the
 * view shown last, while `views` keeps them all for the cleanup.
 */
import { afterEach, expect, test } from "vitest";
import ImageView, { type ImageViewOptions } from "./ImageView";
import fitImage from "./images/fitImage";
import { requestNextAnimationFrame } from "./utils/requestAnimationFrame";
import "../styles/index.css";

const broken = "data:image/png;base64,broken";
/**
 * Passed as the option `empty`, so that a test can recognise what is shown when there is neither a
 * picture nor a placeholder.
 */
const empty = picture(1, 1);
let view: ImageView;
const views: ImageView[] = [];

afterEach(() => {
	// `splice(0)` empties the list while it hands out the views, so no view is destroyed a second
	// time after a later test.
	for (const shown of views.splice(0)) shown.destroy();
});

function picture(width: number, height: number): string {
	// Equal sizes give equal addresses. The tests that show a picture again rely on this.
	return `data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' width='${width}' height='${height}'/%3E`;
}

/** Shows an image view in a box of 100 by 100 pixels and notes what it raises. */
function show(options: ImageViewOptions): unknown[][] {
	const events: unknown[][] = [];
	// The options come last, so a test can replace the box, also with null.
	view = new ImageView({
		empty,
		viewport: { width: 100, height: 100 },
		...options,
	});
	views.push(view);
	// The name of the event comes first in each entry, followed by its arguments, as in ["error",
	// address].
	view.on("all", (...event: unknown[]) => events.push(event));
	document.body.append(view.el);
	view.render();
	return events;
}

function waitForImage(): Promise<void> {
	return new Promise((resolve) => {
		// Waits for a time and not for an event, so that a test can also find that nothing was
		// raised.
		setTimeout(() => requestNextAnimationFrame(() => resolve()), 150);
	});
}

test("a picture is fitted to its box", () => {
	const upright = { width: 100, height: 200 };
	const wide = { width: 200, height: 100 };
	const box = { width: 100, height: 100 };
	const middle = "position: absolute;top: 50%;left: 50%;";
	// In a box of 100 by 100, "auto" takes the width of the box: 200 by 100 becomes 100 by 50, and
	// negative margins of half the size centre it. "cover" keeps 200 by 100, as a smaller picture
	// would leave a gap. "contain" halves 100 by 200 to 50 by 100. "normal" sets no size, and a
	// picture without a size gets only its position.
	const cases = [
		[
			upright,
			"auto",
			"center",
			0,
			`${middle}height: 200px;width: 100px;margin-top: -100px;margin-left: -50px;`,
		],
		[
			wide,
			"auto",
			"center",
			0,
			`${middle}height: 50px;width: 100px;margin-top: -25px;margin-left: -50px;`,
		],
		[
			wide,
			"cover",
			"top",
			0,
			"position: absolute;top: 0%;left: 50%;height: 100px;width: 200px;margin-top: 0px;margin-left: -100px;",
		],
		[
			upright,
			"contain",
			"top-left",
			0,
			"position: absolute;top: 0%;left: 0%;height: 100px;width: 50px;margin-top: 0px;margin-left: 0px;",
		],
		[
			upright,
			"normal",
			"center",
			180,
			"-webkit-transform: rotate(180deg);transform: rotate(180deg);",
		],
		[{ width: 0, height: 0 }, "cover", "center", 0, middle],
	] as const;
	for (const [size, fit, position, rotation, style] of cases) {
		expect(fitImage({ picture: size, box, fit, position, rotation })).toBe(
			style,
		);
	}
	// Turned by 90 degrees, a picture of 200 by 100 takes up 100 by 200 and fills this box
	// exactly. Without regard to the rotation it would shrink to 100 by 50.
	expect(
		fitImage({
			picture: wide,
			box: { width: 100, height: 200 },
			fit: "contain",
			position: "center",
			rotation: 90,
		}),
	).toContain("height: 100px;width: 200px;");
});

test('a picture shows when it has loaded, and raises "loaded" once', async () => {
	const events = show({ src: picture(100, 200) });
	expect(view.image.style.opacity).toBe("0");
	await waitForImage();
	expect(view.image.getBoundingClientRect()).toMatchObject({
		width: 100,
		height: 200,
	});
	expect(view.image.style.opacity).toBe("1");
	// Setting the same address again must not raise a second "loaded".
	view.setSource(picture(100, 200));
	await waitForImage();
	expect(events).toEqual([["loaded"]]);
});

test("a picture that fails is replaced by the placeholder, or by a sign", async () => {
	const placeholder = picture(60, 90);
	const events = show({ src: picture(100, 200), placeholder });
	await waitForImage();
	view.setSource(broken);
	await waitForImage();
	// The placeholder loads as well, but raises no event of its own.
	expect(events).toEqual([["loaded"], ["error", broken]]);
	expect(view.image.src).toBe(placeholder);
	expect(view.image.style.opacity).toBe("1");
	expect(view.el.className).not.toContain("failed");

	show({ src: broken });
	await waitForImage();
	expect(view.image.src).toBe(empty);
	expect(view.el.classList).toContain("failed");
	// The sign of the failure has to go as soon as another picture has loaded.
	view.setSource(picture(10, 10));
	await waitForImage();
	expect(view.el.classList).not.toContain("failed");
	expect(view.el.classList).toContain("loaded");
});

test("a picture that is replaced while it loads raises no event", async () => {
	// The replaced picture would load in the first round and fail in the second. Neither result
	// may be reported.
	for (const replaced of [picture(50, 50), broken]) {
		const events = show({ src: replaced });
		await new Promise(requestAnimationFrame);
		view.setSource(picture(100, 200));
		await waitForImage();
		expect(events).toEqual([["loaded"]]);
	}
});

test("an impossible address fails like any other", async () => {
	const events = show({ src: "http://" });
	await waitForImage();
	expect(events).toEqual([["error", "http://"]]);
});

test("a picture that was shown before is there again at once", async () => {
	const events = show({ src: picture(100, 200) });
	await waitForImage();
	view.setSource(picture(50, 50));
	await waitForImage();
	view.setSource(picture(100, 200));
	// Nothing is awaited after `setSource`, so the picture must be in place, with its size, before
	// the call returns.
	expect(view.image.src).toBe(picture(100, 200));
	expect(view.image.getBoundingClientRect().height).toBe(200);
	expect(view.image.style.opacity).toBe("1");
	await waitForImage();
	expect(events).toEqual([["loaded"], ["loaded"], ["loaded"]]);
});

test("a row that gets its last picture again shows it", async () => {
	show({ src: picture(100, 200) });
	await waitForImage();
	// The second call comes before the picture of 50 by 50 can load. The view has to drop that one
	// and end with the picture it had before.
	view.setSource(picture(50, 50));
	view.setSource(picture(100, 200));
	await waitForImage();
	expect(view.image.src).toBe(picture(100, 200));
	expect(view.image.style.opacity).toBe("1");
});

test("after a new placeholder the picture waits for `load`", async () => {
	const events = show({ autoload: true, src: picture(110, 210) });
	view.setPlaceholder(picture(60, 90));
	await waitForImage();
	// The placeholder is visible by now, but the picture itself hasn't been asked for.
	expect(events).toEqual([]);
	expect(view.image.src).toBe(picture(60, 90));
	view.load();
	await waitForImage();
	expect(events).toEqual([["loaded"]]);
	expect(view.image.src).toBe(picture(110, 210));
});

test("a picture that loads on a hidden page shows with the page", async () => {
	const page = document.createElement("div");
	page.style.cssText = "width: 120px; display: none";
	document.body.append(page);
	// Without a fixed box the view has to measure its figure, which has no size while the page is
	// hidden. Once the page shows, its width of 120 scales 100 by 150 by 1.2, to 120 by 180.
	show({ src: picture(100, 150), viewport: null, size: "cover" });
	page.append(view.el);
	await waitForImage();
	page.style.display = "block";
	await waitForImage();
	for (const element of [view.el, view.image]) {
		expect(element.getBoundingClientRect()).toMatchObject({
			width: 120,
			height: 180,
		});
	}
	page.remove();
});
