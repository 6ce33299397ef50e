/*
 * Checks how pages arrive on a view stack, leave it and uncover each other, and what happens
 * meanwhile to taps, swipes, rendering and the focus. Each test starts with an empty stack that
 * fills the window and with a fake clock, so a page moves on only when the test advances timers or
 * frames. Many checks look at a page before its move is over, so the order of pushing, advancing
 * and checking matters. Touches are made by script and carry time stamps chosen by the test.
 */
import "../styles/index.css";
import context from "ambientbox";
import device from "gadgetinfo";
import { Move, ViewStack } from "layerdeck";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import PageView, { type PageViewOptions } from "./PageView";
import State from "./utils/State";

let stack: ViewStack;
const style = document.createElement("style");

beforeEach(() => {
	// Comes before the stack and the pages are made, so that the timers they set follow the fake
	// clock.
	vi.useFakeTimers();
	context.device = device;
	stack = new ViewStack();
	stack.el.style.cssText = "position:absolute;inset:0;overflow:hidden";
	document.body.append(stack.el);
	// The tests use a clock of their own, which the browser's transitions don't follow.
	style.textContent = ".ui-page { transition: none !important }";
	document.head.append(style);
});

afterEach(() => {
	stack.destroy();
	style.remove();
	// The context is shared, so options set by one test would also hold for the pages of the next.
	context.uikit = undefined;
	vi.useRealTimers();
});

class Page extends PageView {
	/**
	 * Counts how often the page has built its content.
	 */
	builds = 0;
	override onRender(): void {
		this.builds++;
	}
}

function push(options: PageViewOptions = {}): Page {
	const page = new Page({ viewstack: stack, ...options });
	stack.pushView(page, { animated: true });
	return page;
}

/** Pushes a page and waits until everything that follows has happened. */
function pushAndWait(options?: PageViewOptions): Page {
	const page = push(options);
	// Longer than any move in these tests, so the page has arrived and has been built.
	vi.advanceTimersByTime(1000);
	return page;
}

function touch(target: EventTarget, type: string, x: number, time: number) {
	const finger = new Touch({ identifier: 1, target: document.body, pageX: x });
	const event = new TouchEvent(type, {
		changedTouches: [finger],
		bubbles: true,
	});
	// The time stamp of an event is read-only. A property on the event itself hides the one it
	// inherits, so a test can choose the speed of a swipe.
	Object.defineProperty(event, "timeStamp", { value: time });
	target.dispatchEvent(event);
}

function swipe(page: Page, from: number, to: number, duration: number): void {
	touch(page.el, "touchstart", from, 1000);
	// Only the start is sent to the page. The later touches go to the document, where the page has
	// to listen for them.
	touch(document, "touchmove", (from + to) / 2, 1000 + duration / 2);
	touch(document, "touchend", to, 1000 + duration);
}

test("a page slides in while it is empty, and builds its content afterwards", () => {
	const page = push();
	expect(page.el.style.transform).toBe("translate3d(100%, 0px, 0px)");
	// Asks for the content during the move. It must wait until the page has arrived, between 399
	// and 449 ms after the two frames below.
	page.render();
	vi.advanceTimersToNextFrame();
	vi.advanceTimersToNextFrame();
	expect(page.el.style.transform).toBe("translate3d(0px, 0px, 0px)");
	vi.advanceTimersByTime(399);
	expect(page.builds).toBe(0);
	vi.advanceTimersByTime(50);
	expect(page.builds).toBe(1);
});

// The second value is how far the page is scrolled. The protection has to cover the visible part,
// not just the top of the content.
test.each([
	["", 0],
	["overflow-scroll", 99],
])(
	"a covered page takes no taps on the part that is still visible (class %j)",
	(name, scrolled) => {
		const page = pushAndWait();
		// `classList.add` throws an error on an empty string, so the case without a class gets a
		// name that means nothing here.
		page.el.classList.add(name || "plain");
		page.el.innerHTML =
			'<button style="position: relative; z-index: 10; width: 100%; height: 9999px">Buy</button>';
		page.el.scrollTop = scrolled;
		const button = page.el.firstElementChild;
		expect(document.elementFromPoint(9, 9)).toBe(button);
		push();
		// The new page still waits at the right, so this point lies on the covered page. The hit
		// is the page itself and no longer the button, although the button has a z-index of its
		// own.
		expect(document.elementFromPoint(9, 9)).toBe(page.el);
		vi.advanceTimersByTime(1000);
		stack.popView();
		vi.advanceTimersByTime(1000);
		expect(document.elementFromPoint(9, 9)).toBe(button);
	},
);

// The values are start, end and duration. Both short swipes cover 100 pixels: in 200 ms that is
// 0.5 pixels per ms and closes the page, in 400 ms it is 0.25 and doesn't. The last swipe is long
// and fast, but begins at 41, which no longer counts as the edge.
test.each([
	["past the middle", 10, 250, 2000, true],
	["short and fast", 10, 110, 200, true],
	["short and slow", 10, 110, 400, false],
	["not from the edge", 41, 380, 100, false],
])(
	"a swipe closes the page if it begins at the edge, and is long or fast: %s",
	(_case, from, to, duration, leaves) => {
		pushAndWait();
		const page = pushAndWait();
		swipe(page, from, to, duration);
		// The stack drops the page as soon as the finger lifts. Its element stays in the document
		// until the move is over.
		expect(stack.size()).toBe(leaves ? 1 : 2);
		vi.advanceTimersByTime(1000);
		expect(page.el.isConnected).toBe(!leaves);
		expect(page.el.classList.contains("swipe-back")).toBe(false);
	},
);

test("a page doesn't stop halfway when the system ends the touch", () => {
	pushAndWait();
	const page = pushAndWait();
	touch(page.el, "touchstart", 5, 1000);
	touch(document, "touchmove", 100, 2000);
	touch(document, "touchcancel", 100, 3000);
	vi.advanceTimersByTime(1000);
	// After the cancelled touch this move belongs to no swipe, so it must not shift the page
	// again.
	touch(document, "touchmove", 300, 3100);
	vi.advanceTimersByTime(1000);
	expect(page.el.style.transform).toBe("translate3d(0px, 0px, 0px)");
});

test("the page below follows the finger", () => {
	const beneath = pushAndWait();
	const page = pushAndWait();
	touch(page.el, "touchstart", 0, 1000);
	touch(document, "touchmove", innerWidth / 2, 1100);
	// The pages take their new places with the next frame, not within the touch event.
	vi.advanceTimersToNextFrame();
	expect(page.el.style.transform).toBe(
		`translate3d(${innerWidth / 2}px, 0px, 0px)`,
	);
	// The page below moves by a small part of the distance only. The pattern leaves the end open
	// for further decimals.
	expect(beneath.el.style.transform).toMatch(/^translate3d\(-4\.16667%/);
});

test("a page renders only after a finger has released it", () => {
	pushAndWait();
	const page = pushAndWait();
	touch(page.el, "touchstart", 0, 1000);
	page.render();
	vi.advanceTimersToNextFrame();
	// The one build is from the arrival. The second has to wait for the release.
	expect(page.builds).toBe(1);
	// The finger lifts where it began, so the page stays and can render.
	touch(document, "touchend", 0, 1500);
	vi.advanceTimersByTime(400);
	expect(page.builds).toBe(2);
});

test("with the app's options for Android a page zooms in and can't be swiped", () => {
	context.uikit = { PageView: { pageAnimation: "zoom_in", duration: 200 } };
	pushAndWait();
	const page = push();
	expect(page.el.style.opacity).toBe("0");
	vi.advanceTimersByTime(1000);
	const { transform, opacity } = page.el.style;
	expect([transform, opacity]).toEqual(["scale(1)", "1"]);
	// On a page that slides, this swipe would be long and fast enough and begin at the edge.
	swipe(page, 10, 380, 100);
	expect(stack.size()).toBe(2);
});

// Each case uncovers the lowest page in a way that skips the usual animated way back. The check
// follows without advancing the clock, so the page must be visible again at once.
test.each<[string, (page: Page) => void]>([
	["cleared away", () => stack.clearStack(1)],
	["popped at once", (page) => stack.popView(page)],
	[
		"popped from beneath a dialog that closes",
		(page) => {
			const dialog = new Page({ viewstack: stack });
			// The dialog leaves the page below it alone. That page is then taken out first, so
			// closing the dialog uncovers the lowest page, which was hidden by another page than
			// the dialog.
			stack.pushView(dialog, { animated: true, animatePreviousView: false });
			stack.popView(page).popView(dialog, { animated: true });
		},
	],
])("a page is back in its place when the one above is %s", (_case, uncover) => {
	context.uikit = { PageView: { pageAnimation: "zoom_in" } };
	const beneath = pushAndWait();
	const page = pushAndWait();
	expect(beneath.el.style.opacity).toBe("0");
	uncover(page);
	const { transform, opacity } = beneath.el.style;
	expect([transform, opacity]).toEqual(["scale(1)", "1"]);
});

test("a page stays in its place when the next one is popped before it moves", () => {
	const beneath = pushAndWait();
	push();
	// The push has only been prepared and no frame has passed. What it planned for the page below
	// must not happen later.
	stack.clearStack(1);
	vi.advanceTimersByTime(1000);
	expect(beneath.el.style.transform).toBe("translate3d(0%, 0px, 0px)");
});

test('a page raises "activated" and "deactivated" on its state', () => {
	const state = new State();
	const received = vi.fn();
	state.on("all", received);
	const page = push({ state, animated: false });
	expect(page.isActive).toBe(true);
	pushAndWait();
	expect(page.isActive).toBe(false);
	expect(received.mock.calls).toEqual([["activated"], ["deactivated"]]);
	// A page without animation ignores a move, so its element gets no transform.
	expect(page.move(100, Move.POP, false).el.style.transform).toBe("");
});

test("a page that arrives below a dialog doesn't interrupt typing in the dialog", () => {
	const dialog = document.createElement("div");
	dialog.className = "ui-modal";
	const fields = [dialog, document.body].map((place) => {
		const field = document.createElement("input");
		document.body.append(dialog);
		place.append(field);
		return field;
	});
	// The same push is tried twice, with the focus in a field of the dialog and in one directly in
	// the body. Only the field in the dialog may keep it.
	const keeps = fields.map((field) => {
		field.focus();
		pushAndWait();
		return document.activeElement === field;
	});
	expect(keeps).toEqual([true, false]);
	for (const element of [dialog, ...fields]) element.remove();
});

test("a page whose title comes late gets the focus with it", () => {
	const first = pushAndWait();
	first.el.innerHTML = "<h1>Home</h1><button>Coat</button>";
	first.$("button")[0]?.focus();
	const page = push();
	page.el.innerHTML = "<h1 hidden>Coat</h1>";
	// The page has long arrived, but a hidden title can't take the focus. A single look for it on
	// arrival would not be enough.
	vi.advanceTimersByTime(2000);
	page.$("h1")[0]?.removeAttribute("hidden");
	vi.advanceTimersByTime(1000);
	expect(document.activeElement).toBe(page.$("h1")[0]);
});

test("a page that opens while a dialog closes gets the focus afterwards", () => {
	const dialog = document.createElement("div");
	dialog.className = "ui-modal pop";
	document.body.append(dialog);
	pushAndWait();
	// Nothing in an inert element can get the focus, so the page arrives at a time when focusing
	// its title would fail.
	stack.el.inert = true;
	const page = pushAndWait();
	page.el.innerHTML = "<h1>New address</h1>";
	dialog.remove();
	stack.el.inert = false;
	// The tab below the dialog calls this, too.
	page.onActivate(false);
	vi.advanceTimersByTime(1000);
	expect(document.activeElement?.textContent).toBe("New address");
});

test.each([
	[
		"the button that opened the page",
		"pointerdown",
		'<button id="opener">Coats</button>',
		"opener",
	],
	[
		"the field, if the customer uses a keyboard",
		"keydown",
		'<input id="opener">',
		"opener",
	],
	[
		"the title, if a finger tapped the field",
		"pointerdown",
		'<input id="opener">',
		"h1",
	],
])("after Back, the focus is on %s", (_case, event, opener, returned) => {
	const getFocused = () => document.activeElement?.textContent;
	const first = pushAndWait();
	first.el.innerHTML = `<h1 id="h1">First</h1>${opener}`;
	// Tells the page whether a finger or a key was used last. For a field this decides where the
	// focus returns to, while a button gets it back even after a finger.
	first.el.dispatchEvent(new Event(event, { bubbles: true }));
	first.$("#opener")[0]?.focus();
	const second = push();
	// The first heading is empty, so the focus has to go to the next one that has a text.
	second.el.innerHTML = '<h1></h1><h2>Second</h2><button id="buy">Buy</button>';
	vi.advanceTimersByTime(1000);
	expect(getFocused()).toBe("Second");
	stack.popView();
	vi.advanceTimersByTime(1000);
	expect(document.activeElement?.id).toBe(returned);
});

test("going back in a dialog returns the focus, too", () => {
	const first = pushAndWait();
	first.el.innerHTML = "<h1>Filters</h1><button>Colour</button>";
	first.$("button")[0]?.focus();
	pushAndWait();
	stack.popView();
	stack.el.tabIndex = -1;
	// Puts the focus on the stack itself while the page is on its way back. This must not count as
	// a place the customer chose.
	stack.el.focus();
	vi.advanceTimersByTime(1000);
	expect(document.activeElement?.textContent).toBe("Colour");
});

test("the focus goes to a visible title when the button used last is hidden", () => {
	const tab = document.createElement("div");
	tab.innerHTML = "<button>Go on shopping</button>";
	document.body.append(tab);
	const page = pushAndWait();
	page.el.innerHTML = "<h1 hidden>Welcome back</h1><h1>Women</h1>";
	tab.querySelector("button")?.focus();
	// The focus was last on this button, which can't take it again once it is hidden. The hidden
	// first title has to be passed over, too.
	tab.hidden = true;
	page.onActivate(false);
	vi.advanceTimersByTime(1000);
	expect(document.activeElement?.textContent).toBe("Women");
	tab.remove();
});

test("the focus stays where the customer is: outside the pages, or in the new page already", () => {
	const tab = document.createElement("button");
	document.body.append(tab);
	pushAndWait();
	tab.focus();
	const page = pushAndWait();
	expect(document.activeElement).toBe(tab);
	// With the button gone, the focus is no longer outside the pages, and the second case can
	// begin.
	tab.remove();
	page.el.innerHTML = "<h1>Search</h1><input>";
	const search = push();
	search.el.innerHTML = "<h1>Search</h1><input>";
	vi.advanceTimersByTime(400);
	// The customer is in the field before the waiting time is over. The title must not take the
	// focus away afterwards.
	search.$("input")[0]?.focus();
	vi.advanceTimersByTime(1000);
	expect(document.activeElement).toBe(search.$("input")[0]);
});

test("an element that gets the focus from a script has an outline for keys, and none for fingers", () => {
	const page = pushAndWait();
	page.$el.append("<input><button>Dresses</button>");
	const [field, button] = page.$("input, button").toArray();
	if (!field || !button) throw new Error("The page is empty");
	const frameAfter = (event: Event) => {
		// After a field the browser shows an outline on whatever gets the focus next.
		field.focus();
		button.dispatchEvent(event);
		button.focus();
		return getComputedStyle(button).outlineStyle;
	};
	// Events made by a script don't bubble unless told to, and a listener above the button would
	// miss them.
	const bubbles = true;
	const tap = new PointerEvent("pointerdown", { bubbles });
	expect(frameAfter(tap)).toBe("none");
	const key = new KeyboardEvent("keydown", { key: "Enter", bubbles });
	expect(frameAfter(key)).toBe("solid");
});

test("with reduced motion a page comes and goes at once", () => {
	const query = { matches: true } as MediaQueryList;
	// Every media query now matches, so the pages find that motion is to be reduced. This has to
	// be in place before the first push.
	vi.spyOn(window, "matchMedia").mockReturnValue(query);
	const first = push();
	const second = push();
	vi.advanceTimersByTime(40);
	// The real `matchMedia` is back before the pop, which still has to be over within 20 ms.
	vi.restoreAllMocks();
	expect(second.el.style.transform).toBe("translate3d(0px, 0px, 0px)");
	// The style sheet of the tests switches transitions off, but the page's inline style still
	// tells which duration it chose.
	expect(second.el.style.transition).toContain(" 1ms");
	expect(second.isActive).toBe(true);
	stack.popView(second, { animated: true });
	vi.advanceTimersByTime(20);
	expect(first.isActive).toBe(true);
	expect(second.isDestroyed()).toBe(true);
});
