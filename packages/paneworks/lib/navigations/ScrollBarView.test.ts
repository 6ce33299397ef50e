/*
 * Drives a real scroller, 400 px high with 4000 px of content, and measures where the bar's second
 * row ends up. Each test calls `show` first, which builds and renders the bar and begins to
 * collect its statuses; the cleanup needs that bar. The tests then set scroll positions or send
 * touch events, wait for frames or for rest, and compare positions, opacities and the collected
 * statuses.
 */
import "../../styles/index.css";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { comeToRest } from "../../../../tests/support/comeToRest";
import { passFrames } from "../../../../tests/support/passFrames";
import ScrollBarView, { type ScrollBarViewOptions } from "./ScrollBarView";

const BOTTOM_HEIGHT = 44;
let bar: ScrollBarView;
let scroller: HTMLElement;
let statuses: unknown[];

beforeEach(() => {
	scroller = document.createElement("div");
	scroller.style.cssText = "height: 400px; overflow: auto";
	scroller.innerHTML = '<div style="height: 4000px"></div>';
	document.body.append(scroller);
	statuses = [];
});

afterEach(() => {
	bar.destroy();
	scroller.remove();
});

async function show(options: ScrollBarViewOptions = {}): Promise<void> {
	const bottom = document.createElement("div");
	bottom.innerHTML = `<div style="height: ${BOTTOM_HEIGHT}px">Search</div>`;
	bottom.style.padding = "0";
	bar = new ScrollBarView({
		scrollElement: scroller,
		bottom,
		left: "Back",
		...options,
	});
	bar.on("change:status", (status) => statuses.push(status));
	document.body.append(bar.el);
	bar.render();
	await vi.waitFor(() => expect(bar.rendered).toBe(true));
	await scroll(scroller.scrollTop);
	// The parts are as wide as their texts, so the font has to be there.
	await document.fonts.ready;
}

/** Waits until the content no longer moves. */
function waitForScroll(): Promise<void> {
	// `scrollActive` turns false only 50 ms after the last scroll event, and at that moment a half
	// folded row may start a scroll of its own. A class on the scroller counts as movement too.
	return comeToRest(() => bar.scrollActive || scroller.className !== "");
}

async function scroll(position: number): Promise<void> {
	scroller.scrollTop = position;
	await passFrames(4);
}

/** Touches the content with a finger. */
function touch(type: string, target: EventTarget = scroller): void {
	target.dispatchEvent(new Event(type, { bubbles: true }));
}

/** The distance by which the row has moved up from its place below the bar, in pixels. */
function getRise(): number {
	const { bottom } = bar.cache;
	if (!bottom) throw new Error("not rendered");
	const { top } = bottom.getBoundingClientRect();
	return Math.round(bar.el.getBoundingClientRect().bottom - top);
}

/** The distance between the upper edge of the row and its content, in pixels. */
function getGap(): number {
	const { bottom, bottomInner } = bar.cache;
	if (!bottom || !bottomInner) throw new Error("not rendered");
	const { top } = bottomInner.getBoundingClientRect();
	return top - bottom.getBoundingClientRect().top;
}

test("the row covers the title when the content scrolls up, and comes back", async () => {
	await show({ fadeBottomBackground: true });
	// While the finger is down, the bar doesn't complete a half folded row, so 22 px can be
	// measured at rest: 22 / 44 = 0.5.
	touch("touchstart");
	await scroll(22);
	expect(getRise()).toBe(22);
	expect(bar.cache.center?.style.opacity).toBe("0.5");
	expect(bar.cache.bottomBackground?.style.opacity).toBe("0.5");
	expect(statuses).toEqual([]);

	await scroll(500);
	const { bottom, left } = bar.cache;
	expect(getRise()).toBe(44);
	expect(bottom?.offsetLeft).toBe(left?.offsetWidth);
	expect(bar.el.className).toContain("scrolled-up");

	await scroll(0);
	expect(getRise()).toBe(0);
	expect(bottom?.offsetLeft).toBe(0);
	expect(bar.el.className).toContain("scrolled-down");
	expect(statuses).toEqual(["scroll_up", "scroll_down"]);
});

// Halfway is 22 px: 10 px goes back to 0, and 30 px goes on to 44 whatever `bounce` says. At 60 px
// the row is folded already, so only "on" closes the gap down to 44; 150 px lies beyond the bounce
// range of 120 and stays.
test.each<[number, ScrollBarViewOptions["bounce"], number, string[]]>([
	[10, "auto", 0, ["scroll_down"]],
	[30, "auto", 44, ["scroll_up"]],
	[30, "off", 44, ["scroll_up"]],
	[60, "auto", 60, ["scroll_up"]],
	[60, "on", 44, ["scroll_up"]],
	[150, "on", 150, ["scroll_up"]],
])(
	"content that is released at %i px with bounce %s stops at %i px",
	async (released, bounce, rests, raises) => {
		await show({ bounce });
		touch("touchstart");
		await scroll(released);
		await waitForScroll();
		expect(scroller.scrollTop).toBe(released);
		touch("touchend", document);
		await waitForScroll();
		expect(scroller.scrollTop).toBe(rests);
		expect(getRise()).toBe(Math.min(rests, 44));
		expect(statuses).toEqual(raises);
		expect(scroller.className).toBe("");
	},
);

test.each([
	["that the system ends", "touchcancel", false],
	["on an element that is removed meanwhile", "touchend", true],
])("a touch %s counts as ended", async (_case, end, isTakenOut) => {
	await show();
	const touched = document.createElement("p");
	scroller.prepend(touched);
	touch("touchstart", touched);
	await scroll(30);
	await waitForScroll();
	// Events on an element outside the document don't bubble up to it, so the end has to be heard
	// on the touched element itself.
	if (isTakenOut) touched.remove();
	touch(end, touched);
	await waitForScroll();
	expect(scroller.scrollTop).toBe(44);
});

test.each([
	["", 0],
	[", on a phone that shows few frames", 300],
])(
	"a bar told to fold does so, though its content is too short to scroll%s",
	async (_phone, pauseMs) => {
		// 420 px of content in 400 px can scroll by 20 px only, which alone would fold the row by
		// 20 / 44.
		scroller.innerHTML = '<div style="height: 420px"></div>';
		await show();
		bar.changeStatus("scroll_up");
		await passFrames(2);
		const end = performance.now() + pauseMs;
		// Blocks the thread, so no frame can run during the pause. The two frames before it let
		// the scroll begin.
		while (performance.now() < end);
		await waitForScroll();
		// 20 px is less than half of 44, but the bar scrolled there itself, so it doesn't unfold
		// again.
		expect(scroller.scrollTop).toBe(20);
		expect(getRise()).toBe(44);
		expect(statuses).toEqual(["scroll_up"]);

		bar.changeStatus("scroll_down");
		await waitForScroll();
		expect(scroller.scrollTop).toBe(0);
		expect(getRise()).toBe(0);
	},
);

test("a bar that unfolds far down the page raises its status once", async () => {
	await show();
	await scroll(500);
	// Scroll events on the way still report a folded row. They raise nothing while the bar's own
	// scroll runs, or "scroll_up" would come again.
	bar.changeStatus("scroll_down");
	await waitForScroll();
	expect(scroller.scrollTop).toBe(0);
	expect(getRise()).toBe(0);
	expect(statuses).toEqual(["scroll_up", "scroll_down"]);
});

test("a bar can be folded from the start", async () => {
	await show({ initialStatus: "scroll_up" });
	expect(scroller.scrollTop).toBe(44);
	expect(getRise()).toBe(44);
	expect(statuses).toEqual([]);
});

test("the row's content is centred in the top line and below it", async () => {
	await show({ scrollUpHeight: 60, scrollDownHeight: 60 });
	// Half of what the 60 px line leaves around the 44 px content: (60 - 44) / 2 = 8.
	expect(getGap()).toBe(8);
	await scroll(200);
	expect(getGap()).toBe(8);
	expect(getRise()).toBe(60);
});

test("a bar that was built on a hidden page has its row in place afterwards", async () => {
	document.body.style.display = "none";
	await show({ scrollDownHeight: 60, scrollUpHeight: 60 });
	document.body.style.display = "";
	await waitForScroll();
	expect(getGap()).toBe(8);
});

test("the row stays folded when the title comes back", async () => {
	await show({ duration: 50 });
	await scroll(200);
	bar.move(0, ScrollBarView.DETACH, true);
	await waitForScroll();
	expect(bar.cache.bottom?.style.opacity).toBe("0");
	bar.move(100, ScrollBarView.RESTORE, true);
	await waitForScroll();
	expect(bar.cache.bottom?.style.opacity).toBe("1");
	expect(bar.cache.left?.style.opacity).toBe("1");
	// The content is still at 200 px, so the folded row keeps covering the title until the scroll
	// to 0.
	expect(bar.cache.center?.style.opacity).toBe("0");
	await scroll(0);
	expect(bar.cache.center?.style.opacity).toBe("1");
});

test("a bar follows only the last scroller that it got", async () => {
	await show();
	bar.setScroller(null);
	await scroll(200);
	expect(getRise()).toBe(0);
	bar.setScroller(scroller);
	// Taking a scroller doesn't read its position, so a different position is needed to raise an
	// event.
	await scroll(210);
	expect(getRise()).toBe(44);
	bar.destroy();
	// A bar that still listened would pull 10 px back to 0.
	await scroll(10);
	await waitForScroll();
	expect(scroller.scrollTop).toBe(10);
});
