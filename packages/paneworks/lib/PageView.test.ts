import context from "ambientbox";
import { Device } from "gadgetinfo";
import { ViewStack } from "layerdeck";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import PageView, { type PageViewOptions } from "./PageView";

const LEFT_EDGE = 5;

let stack: ViewStack;
let beneath: Recorder;
let page: Recorder;

class Recorder extends PageView {
	renders = 0;
	override onRender(): void {
		this.renders += 1;
	}
}

beforeEach(() => {
	vi.useFakeTimers();
	context.device = new Device(navigator);
	stack = new ViewStack();
	document.body.append(stack.el);
	beneath = open({ animated: false });
	page = open();
});

afterEach(() => {
	stack.destroy();
	vi.useRealTimers();
});

function open(options: PageViewOptions = {}): Recorder {
	const view = new Recorder({ viewstack: stack, ...options });
	stack.pushView(view, { animated: true });
	return view;
}

function touch(type: string, x: number): void {
	const finger = new Touch({ identifier: 1, target: page.el, pageX: x });
	const event = new TouchEvent(type, {
		bubbles: true,
		changedTouches: [finger],
	});
	page.el.dispatchEvent(event);
}

/** Moves a finger from one place to another within the given time. */
function swipe(from: number, to: number, duration: number, end = "touchend") {
	const start = performance.now();
	const times = { touchstart: start, touchmove: start, [end]: start };
	times[end] = start + duration;
	const clock = vi
		.spyOn(Event.prototype, "timeStamp", "get")
		.mockImplementation(function (this: Event) {
			return times[this.type] ?? start;
		});
	touch("touchstart", from);
	touch("touchmove", to);
	touch(end, to);
	clock.mockRestore();
}

test("the content of an animated page waits until the page has arrived", () => {
	vi.advanceTimersByTime(350);
	expect([beneath.renders, page.renders]).toEqual([1, 0]);
	vi.advanceTimersByTime(150);
	expect(page.renders).toBe(1);
});

test.each([
	["thrown from its edge leaves", LEFT_EDGE, 150, 100, 1],
	["pulled beyond the middle leaves", LEFT_EDGE, 300, 2000, 1],
	["pulled a little comes back", LEFT_EDGE, 100, 2000, 2],
	["touched away from its edge stays", 100, 300, 100, 2],
])("a page %s", (_how, from, to, duration, left) => {
	vi.advanceTimersByTime(500);
	swipe(from, to, duration);
	expect(stack.size()).toBe(left);
	vi.advanceTimersByTime(500);
	expect(page.el.isConnected).toBe(left === 2);
	expect(page.el.classList).not.toContain("swipe-back");
});

test("a finger that the system took away leaves no page between two places", () => {
	vi.advanceTimersByTime(500);
	swipe(LEFT_EDGE, 100, 2000, "touchcancel");
	vi.advanceTimersByTime(500);
	touch("touchmove", 300);
	expect(page.el.style.transform).toBe("translate3d(0px, 0px, 0px)");
});
