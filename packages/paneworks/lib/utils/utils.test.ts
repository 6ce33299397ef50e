/*
 * Checks the DOM helpers, the animation, the easing, the word search and the timer fallback for
 * animation frames. Before each test a new div goes into the document and fake timers take over,
 * so frames and timeouts pass only when a test advances them. Afterwards the div is removed and
 * the real timers return.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import animate from "./animate";
import BezierEasing from "./BezierEasing";
import { addContent, html, ownMarkup, setContent } from "./html";
import { installFrames } from "./requestAnimationFrame";
import { splitWords, words } from "./search";
import { overflowScrolling, translate3d } from "./style";

let element: HTMLElement;

beforeEach(() => {
	vi.useFakeTimers();
	element = document.createElement("div");
	document.body.append(element);
});

afterEach(() => {
	element.remove();
	vi.useRealTimers();
});

test("transforms are set in the next frame, or at once", () => {
	// The transform is still empty right after the call, because the write waits for a frame. With
	// true as the last argument it is there at once. Numbers become pixels, and texts such as
	// "50%" stay as they are.
	translate3d(element, 10, "50%", 0);
	expect(element.style.transform).toBe("");
	vi.advanceTimersToNextFrame();
	expect(element.style.transform).toBe("translate3d(10px, 50%, 0px)");
	translate3d([element], 0, 0, 0, true);
	expect(element.style.transform).toBe("translate3d(0px, 0px, 0px)");
	expect(() => translate3d([], 0, 0, 0)).toThrow("It is not an object Element");
});

test.each([
	["vertical", "hidden", "auto"],
	["horizontal", "auto", "hidden"],
	["both", "scroll", "scroll"],
])("an element scrolls only in the chosen direction: %s", (direction, x, y) => {
	// Both axes start as scroll, so a single direction has to change both of them: vertical must
	// give hidden for x and auto for y.
	element.style.overflow = "scroll";
	overflowScrolling(element, true, direction);
	expect([element.style.overflowX, element.style.overflowY]).toEqual([x, y]);
});

test("an animation goes from its start to its end, and then calls back", () => {
	const done = vi.fn();
	animate(
		element,
		{
			start: { opacity: 0, transform: undefined },
			end: { opacity: 1, transform: "scale(2)" },
			duration: "350ms",
		},
		done,
	);
	// The start values are there before any frame passes. The undefined transform leaves the style
	// empty, but is still listed among the transitions.
	expect([element.style.opacity, element.style.transform]).toEqual(["0", ""]);
	expect(element.style.transitionProperty).toBe("opacity, transform");
	expect(element.style.transitionDuration).toBe("350ms, 350ms");
	vi.advanceTimersToNextFrame();
	vi.advanceTimersToNextFrame();
	expect([element.style.opacity, element.style.transform]).toEqual([
		"1",
		"scale(2)",
	]);
	// The time counts from the second frame: nothing is called after 349 ms, and the callback
	// comes at 350.
	vi.advanceTimersByTime(349);
	expect(done).not.toHaveBeenCalled();
	vi.advanceTimersByTime(1);
	expect(done).toHaveBeenCalledOnce();
});

test("an easing follows its curve and is exact at both ends", () => {
	const ease = BezierEasing(0.42, 0, 0.58, 1);
	// The two control points mirror each other, so half of the time gives half of the way. Only
	// the middle may be slightly off.
	expect([ease(0), ease(0.5), ease(1)]).toEqual([0, expect.closeTo(0.5, 4), 1]);
	expect(BezierEasing(0.25, 0.1, 0.25, 1)(0.25)).toBeCloseTo(0.4085, 3);
});

// Some words lose their last letter, so that singular and plural can meet: "camicie" becomes
// "camici". A text of mere punctuation gives an empty list.
test.each([
	["Camicie rosse", ["camici", "rosse"]],
	["shirts", ["shirt"]],
	["shirt blue", ["shirt", "blue"]],
	["a--b", ["a", "b"]],
	["jeans ", ["jeans"]],
	["?!", []],
])("%j is made of the words %j", (text, result) => {
	expect(splitWords(text, true)).toEqual(result);
});

test("a search finds texts with all words, in upper or lower case", () => {
	// "camicie" is shortened to "camici", with which "camicia" begins. One absent word, here
	// "verdi", is enough for false.
	expect(words("CAMICIE rosse", "Camicia a righe rosse")).toBe(true);
	expect(words("camicie verdi", "Camicia a righe rosse")).toBe(false);
});

test("markup escapes every value that isn't markup itself", () => {
	// Unescaped, this value would close the title attribute and add an image to the list.
	const name = '"><img src=x onerror=alert(1)>';
	const items = ["a&b", "c"].map((item) => html`<li>${item}</li>`);
	// The items are markup already and aren't escaped again. Null and false write nothing, but 0
	// is written, hence the text "a&bc0".
	const list = html`<ul title="${name}">${items}${null}${false}${0}</ul>`;
	setContent(element, list);
	expect(element.firstElementChild).toHaveProperty("title", name);
	expect(element.textContent).toBe("a&bc0");
	// A plain string becomes text and makes no child elements. Only markup is parsed.
	setContent(element, "<b>text</b>");
	expect(element.children).toHaveLength(0);
	setContent(element, ownMarkup("<b>bold</b>"));
	expect(element.children).toHaveLength(1);
	addContent(element, "<b>text</b>");
	addContent(element, html`<i>first </i>`, "afterbegin");
	expect(element.children).toHaveLength(2);
	expect(element.textContent).toBe("first bold<b>text</b>");
});

test("a button keeps the focus when its content is replaced", () => {
	const box = document.createElement("div");
	document.body.append(box);
	// Each amount gives an empty button and a labelled one. Places 3 and 4 are thus the labelled
	// button of 25 and the empty one of 50, which has no text to be recognised by.
	const draw = (chosen: number) => {
		const amounts = [10, 25, 50].map(
			(amount) =>
				html`<button></button><button class="${amount === chosen && "selected"}">€ ${amount}</button>`,
		);
		setContent(box, html`${amounts}`);
	};
	draw(10);
	for (const place of [3, 4]) {
		box.querySelectorAll("button")[place]?.focus();
		draw(25);
		// The buttons are looked up again, because drawing may have replaced the ones found
		// before.
		expect(document.activeElement).toBe(box.querySelectorAll("button")[place]);
	}
	box.remove();
});

test("a web view without animation frames gets timers 16 ms apart", () => {
	// An empty object takes the place of the window and receives the frame functions.
	const old: Parameters<typeof installFrames>[0] = {};
	installFrames(old);
	const ran = vi.fn();
	old.requestAnimationFrame?.(ran);
	old.requestAnimationFrame?.(ran);
	old.cancelAnimationFrame?.(old.requestAnimationFrame?.(ran) ?? 0);
	// The first callback has run within 15 ms, while the second still waits for its turn. The
	// third was cancelled, so the count stays at two.
	vi.advanceTimersByTime(15);
	expect(ran).toHaveBeenCalledTimes(1);
	vi.advanceTimersByTime(100);
	expect(ran).toHaveBeenCalledTimes(2);
});
