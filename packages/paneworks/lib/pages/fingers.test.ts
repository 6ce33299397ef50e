/*
 * Drives pages on a stack with simulated fingers and checks who gets the gesture: the page stack,
 * a scroller or a button. A page counts as open once its button is the element under a fixed
 * point, so the helpers poll for that instead of sleeping. Results that come after a movement are
 * polled too, while the stack is shared by the helpers and made anew for each test.
 */
import "../../styles/index.css";
import context from "ambientbox";
import { Device } from "gadgetinfo";
import { ViewStack } from "layerdeck";
import { afterEach, beforeEach, expect, test } from "vitest";
import { finger } from "../../../../tests/support/finger";
import PageView from "../PageView";
import { html, setContent } from "../utils/html";

const MOVE_MS = 100;

let stack: ViewStack;

beforeEach(() => {
	context.device = new Device(navigator);
	stack = new ViewStack({ className: "viewstack" });
	document.body.append(stack.el);
});

afterEach(() => {
	stack.destroy();
});

/** A page that scrolls, with a button and below it a strip that scrolls sideways. */
class Page extends PageView {
	readonly button: HTMLElement;
	readonly scroller: HTMLElement;
	readonly strip: HTMLElement;

	constructor() {
		super({ viewstack: stack, duration: MOVE_MS });
		setContent(
			this.el,
			html`
			<div class="overflow-scroll" style="height: 100%">
				<button style="position: relative; z-index: 10; display: block; height: 100px; width: 100%"></button>
				<div class="overflow-scroll horizontal"><p style="height: 200px; width: 2000px"></p></div>
				<p style="height: 2000px"></p>
			</div>`,
		);
		// Matches come in document order, so the outer scroller is first and the strip inside it
		// second.
		const [scroller, strip] = this.$(".overflow-scroll").get();
		this.button = this.$("button").get(0) as HTMLElement;
		this.scroller = scroller as HTMLElement;
		this.strip = strip as HTMLElement;
	}
}

function push(): Page {
	const page = new Page();
	stack.pushView(page, { animated: true });
	return page;
}

async function open(): Promise<Page> {
	const page = push();
	await takesTaps(page);
	return page;
}

/** Waits until the page takes taps, and returns the time that it took. */
async function takesTaps(page: Page): Promise<number> {
	const start = performance.now();
	await expect.poll(tapped, { interval: 20 }).toBe(page.button);
	return performance.now() - start;
}

function tapped(): Element | null {
	return document.elementFromPoint(20, 20);
}

function swipeBack(): Promise<void> {
	// Starts at x = 10, within the default 40 pixel zone, and at y = 200, over the strip, which
	// spans 100 to 300 while the page isn't scrolled. The first step of 20 across and 1 down
	// decides for horizontal.
	return finger([10, 200], [30, 201], [100, 206], [200, 212], [300, 216]);
}

test("the second tap of a double tap reaches no page when another one comes or goes", async () => {
	const first = await open();
	expect(tapped()).toBe(first.button);

	const second = push();
	expect(tapped()).not.toBe(first.button);
	expect(await takesTaps(second)).toBeGreaterThan(MOVE_MS * 2);

	stack.popView(second, { animated: true });
	expect(tapped()).not.toBe(second.button);
	expect(await takesTaps(first)).toBeGreaterThan(MOVE_MS * 2);
});

test("scrolling at the left edge doesn't close the page", async () => {
	await open();
	const page = await open();
	// Starts in the swipe zone, but its first step is 2 across and 30 up, so the gesture counts as
	// vertical.
	await finger([10, 650], [12, 620], [20, 520], [35, 400], [55, 260]);
	await expect.poll(() => page.scroller.scrollTop).toBeGreaterThan(100);
	// Also starts in the zone, but goes left: -18 isn't greater than 1, so it is no swipe back
	// either.
	await finger([38, 400], [20, 401], [2, 402]);
	expect(stack.size()).toBe(2);
	expect(page.pageStatus).toBe("normal");
});

test("a finger on a strip scrolls the page, and a swipe back doesn't scroll the strip", async () => {
	await open();
	const page = await open();
	await finger([200, 250], [201, 230], [202, 180], [203, 100]);
	await expect.poll(() => page.scroller.scrollTop).toBeGreaterThan(50);

	// Brings the strip back under the swipe's height. An offset of 300 leaves it room to scroll
	// either way, so a movement that leaked into it would show.
	page.scroller.scrollTop = 0;
	page.strip.scrollLeft = 300;
	await swipeBack();
	await expect.poll(() => stack.size()).toBe(1);
	expect(page.strip.scrollLeft).toBe(300);
});

test.each<[string, () => unknown]>([
	["while the next page arrives", () => push()],
	["just before the next page comes", () => setTimeout(push, 10)],
])("a swipe %s closes that page", async (_case, begin) => {
	const first = await open();
	begin();
	await swipeBack();
	await expect.poll(() => stack.getViewActive()).toBe(first);
	// Being active isn't enough: the uncovered page must also come to rest in its place.
	await expect.poll(() => first.el.getBoundingClientRect().x).toBe(0);
});

test("two quick swipes close two pages", async () => {
	const first = await open();
	await open();
	await open();
	await swipeBack();
	await swipeBack();
	await expect.poll(() => stack.getViewActive()).toBe(first);
});

test.each([
	["the page", 600],
	["a strip at its start", 250],
])("the first tap after a quick swipe over %s counts", async (_place, y) => {
	const page = await open();
	let taps = 0;
	page.button.addEventListener("click", () => taps++);
	// Starts at x = 100, outside the swipe zone, so no page moves. At y = 250 it pulls the strip
	// right while that is already at its start.
	await finger([100, y], [180, y + 2], [260, y + 3], [340, y + 4]);
	await finger([200, 50]);
	await expect.poll(() => taps).toBe(1);
});
