/*
 * Drives a carousel in a real browser with finger, keys and mouse, and checks its index, its
 * bullets and the events it raises. Before each test a new carousel is placed with its bullets and
 * gets four slides, which its observer has to notice. Bullets change only after observers or
 * scroll events have run, so most tests poll for them.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { cdp, userEvent } from "vitest/browser";
import "../styles/index.css";
import { finger } from "../../../tests/support/finger";
import CarouselView from "./CarouselView";

let carousel: CarouselView;

beforeEach(() => {
	carousel = new CarouselView();
	document.body.append(carousel.el, carousel.bullets);
	addSlides(4);
});

afterEach(() => {
	carousel.destroy();
	// The carousel leaves its bullets in the page when it is destroyed, because the caller has
	// placed them.
	carousel.bullets.remove();
});

function addSlides(count: number): void {
	for (let index = 0; index < count; index++) {
		const slide = document.createElement("p");
		slide.style.height = "300px";
		carousel.el.append(slide);
	}
}

/** The bullets as a text: "_o__" for the second of four. */
function bullets(): string {
	return [...carousel.bullets.children]
		.map(({ className }) => (className === "active" ? "o" : "_"))
		.join("");
}

test("a finger swipes from slide to slide, and the bullets follow", async () => {
	const received = vi.fn();
	carousel.on("change", () => received(carousel.index));
	await expect.poll(bullets).toBe("o___");
	await finger([330, 100], [310, 101], [200, 104], [90, 106], [60, 106]);
	await expect.poll(bullets).toBe("_o__");
	// Scrolling and coming to rest can both report a change, but an index that was reported
	// already isn't raised again.
	await expect.poll(() => received.mock.calls).toEqual([[1]]);
	addSlides(2);
	await expect.poll(bullets).toBe("_o____");
});

test("the arrow keys change the slide, Enter taps it, and Tab leads to a button on another one", async () => {
	const tapped = vi.fn();
	carousel.el.addEventListener("click", ({ target }) =>
		tapped(carousel.slides.indexOf(target as HTMLElement)),
	);
	carousel.el.focus();
	// The index goes 0, 1, 2, 1. It changes within each key press, so no waiting is needed in
	// between.
	await userEvent.keyboard("{ArrowRight}{ArrowRight}{ArrowLeft}{Enter}");
	expect(tapped.mock.calls).toEqual([[1]]);
	expect(carousel.el.scrollLeft).toBe(innerWidth);
	// The edge of this button is visible beside the second slide, so the browser doesn't scroll to it.
	const next = '<button class="inline-button">More</button>';
	carousel.slides[2]?.insertAdjacentHTML("beforeend", next);
	await expect.element(carousel.el).not.toHaveClass("gliding");
	await userEvent.tab();
	await expect.poll(bullets).toBe("__o_");
});

test("a mouse drags the slides without a click on them", async () => {
	const click = vi.fn();
	carousel.el.addEventListener("click", click);
	// The mouse only hits slides that are painted already.
	await expect.poll(bullets).toBe("o___");
	await new Promise(requestAnimationFrame);
	await new Promise(requestAnimationFrame);
	await mouse([300, 250, 100]);
	await expect.poll(() => carousel.index).toBe(1);
	expect(click).not.toHaveBeenCalled();
	// A single place means press and release without a move, which has to remain a click.
	await mouse([200]);
	expect(click).toHaveBeenCalledOnce();
});

/** Presses the button at the first place, and releases it at the last. */
async function mouse(places: number[]): Promise<void> {
	// The protocol counts from the corner of the outermost page, so the place of the test's frame
	// is added.
	const frame = window.frameElement?.getBoundingClientRect();
	const send = (type: string, x = 0) =>
		cdp().send("Input.dispatchMouseEvent", {
			type: type as "mouseMoved",
			x: x + (frame?.x ?? 0),
			y: 100 + (frame?.y ?? 0),
			button: "left",
			clickCount: 1,
		});
	await send("mousePressed", places[0]);
	for (const x of places.slice(1)) await send("mouseMoved", x);
	await send("mouseReleased", places.at(-1));
}

test("on a wide screen the bullets mark all slides in view", async () => {
	for (const slide of carousel.slides) slide.style.width = "50%";
	await expect.poll(bullets).toBe("oo__");
	// The carousel can't scroll beyond its end, so slide 2 stays in view beside slide 3.
	carousel.slideTo(3);
	await expect.poll(bullets).toBe("__oo");
});
