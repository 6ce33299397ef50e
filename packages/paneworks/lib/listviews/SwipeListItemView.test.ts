/*
 * Runs a swipeable list row in a real browser page and checks its status, position, mark, events
 * and vibrations. Each test calls show, which builds a list and waits for its first rows, then
 * drives a row with synthetic touches, real finger paths, keys or direct calls. Rows read the
 * shared options when they are built, while events and vibrations collect what happens afterwards.
 * Synthetic touches are handled before the next statement, so status can be checked at once, but
 * positions must be polled or read after the drawer has come to rest.
 */
import "../../styles/index.css";
import { Collection, Model } from "modelbase";
import { afterEach, beforeEach, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { comeToRest } from "../../../../tests/support/comeToRest";
import { finger } from "../../../../tests/support/finger";
import { html, setContent } from "../utils/html";
import ListView, { type ListRowOptions } from "./ListView";
import SwipeListItemView, {
	type SwipeListItemViewOptions,
} from "./SwipeListItemView";

class Row extends SwipeListItemView {
	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// Later renders only refresh the title. The buttons of the first render stay in place.
		if (rendered) return this;
		setContent(this.drawer.left, html`<button type="button">Keep</button>`);
		setContent(this.drawer.right, html`<button type="button">Remove</button>`);
		return this;
	}
}

let list: ListView<Row>;
let options: Partial<SwipeListItemViewOptions>;
let events: string[];
let vibrations: number;

beforeEach(() => {
	options = {};
	events = [];
	vibrations = 0;
});

afterEach(() => {
	// Every test has to call show, because this destroys the list that show assigned.
	list.destroy();
});

/** Shows a list of rows, and returns the first two. */
async function show(count = 3): Promise<[Row, Row]> {
	class Rows extends ListView<Row> {
		override getListItemViewAtIndexWithOptions(
			_index: number,
			given: ListRowOptions<Row>,
		): Row {
			const vibrateCallback = () => vibrations++;
			// The options of a test come last, so they win over those from the list.
			return new Row({ ...given, vibrateCallback, ...options });
		}
		override onSelectItem(_selection: unknown, done: () => void): void {
			events.push("tap");
			done();
		}
	}
	const models = Array.from({ length: count }, () => new Model());
	list = new Rows({ collection: new Collection(models) });
	// The width sets the limit of the drawer, 390 / 2 = 195 px. The fixed height lets a long list
	// overflow and scroll.
	list.el.style.cssText = "height: 600px; width: 390px";
	// The list also receives the events of its rows, so this records the whole order of a swipe.
	list.on("all", (name: string) => events.push(name));
	document.body.append(list.render().el);
	// The second row is the last one returned, so a count below 2 would never get past this wait.
	await expect.poll(() => list.items[1]?.view?.rendered).toBe(true);
	return [list.items[0]?.view as Row, list.items[1]?.view as Row];
}

function touch(target: EventTarget, type: string, x = 0, y = 0): TouchEvent {
	const finger = new Touch({
		identifier: 1,
		target: document.body,
		pageX: x,
		pageY: y,
	});
	// It bubbles so that a touch on a child reaches the row, and it is cancelable because
	// defaultPrevented could otherwise never become true.
	const event = new TouchEvent(type, {
		changedTouches: [finger],
		bubbles: true,
		cancelable: true,
	});
	target.dispatchEvent(event);
	return event;
}

/** Drags a row. The first movement only decides between a swipe and a scroll. */
function drag(row: Row, ...travels: number[]): void {
	touch(row.el, "touchstart", 200, 50);
	// One pixel sideways is enough, since 1 is more than the vertical 0. A first travel of 0 would
	// count as a scroll.
	touch(row.el, "touchmove", 200 + Math.sign(travels[0] ?? 0), 50);
	for (const travel of travels) touch(row.el, "touchmove", 200 + travel, 50);
}

function swipe(row: Row, ...travels: number[]): void {
	drag(row, ...travels);
	// The position here doesn't matter, because the row decides by the distance of the last move.
	touch(row.el, "touchend");
}

/** The visible distance of the content from its place. */
function getShift(row: Row): number {
	const { left } = row.drawer.content.getBoundingClientRect();
	return Math.round(left - row.el.getBoundingClientRect().left);
}

// After the title come the options, the travels, the final status and shift, the swipe event and
// the number of vibrations. The row vibrates whenever the action becomes armed or disarmed, so 70
// then 40 gives two: one on passing the width of the side, one on going back.
test.each([
	["70 px open the left", {}, [70], "left_active", 88, "swipe:left", 1],
	["70 px open the right", {}, [-70], "right_active", -88, "swipe:right", 1],
	["less than 64 px close again", {}, [63], "normal", 0, undefined, 0],
	[
		"a finger that goes back cancels the action",
		{},
		[70, 40],
		"normal",
		0,
		undefined,
		2,
	],
	["a side can be off", { left: false }, [200], "normal", 0, undefined, 0],
	[
		"past the side that is off nothing stays armed",
		{ right: false },
		[70, -70],
		"normal",
		0,
		undefined,
		2,
	],
	[
		"an action needn't stay open",
		{ toggleLeft: false },
		[70],
		"normal",
		0,
		"swipe:left",
		1,
	],
] as const)(
	"%s",
	async (_what, given, travels, status, shift, event, feedback) => {
		// This must precede show, as the rows take their options when they are created.
		options = given;
		const [row] = await show();
		swipe(row, ...travels);
		expect(row.getStatus()).toBe(status);
		expect(vibrations).toBe(feedback);
		const swipes = event ? [event] : [];
		expect(events).toEqual(["dragging:start", ...swipes, "dragging:end"]);
		// A row stays marked after its action.
		expect(row.el.classList.contains("action-active")).toBe(Boolean(event));
		await comeToRest();
		expect(getShift(row)).toBe(shift);
	},
);

test("the content moves less than the finger, at most half of the row, and starts where it is", async () => {
	const [row] = await show();
	drag(row, 200);
	// The square root of frictionStartAt times 200 gives this shift, which is less than the
	// finger's 200 px.
	await expect.poll(() => getShift(row)).toBe(126);
	touch(row.el, "touchmove", 1000, 50);
	// The finger has travelled 800 px, and friction alone would still allow more than half of the
	// row, so the limit of 195 applies.
	await expect.poll(() => getShift(row)).toBe(195);
	touch(row.el, "touchend");
	await comeToRest();
	// The row rests open at 88, so the drag starts from there: 88 - 20 = 68.
	drag(row, -20);
	await expect.poll(() => getShift(row)).toBe(68);
});

test("a touch that has ended in any way no longer drags the row", async () => {
	const [row] = await show();
	const { content } = row.drawer;
	const picture = document.createElement("img");
	for (const end of ["touchend", "touchcancel"]) {
		content.append(picture);
		touch(picture, "touchstart", 200, 50);
		// Once removed, the picture no longer passes events up to the row, so the end of the touch
		// can only be heard on the picture itself.
		picture.remove();
		touch(picture, end);
		const move = touch(document.body, "touchmove", 100, 50);
		expect(move.defaultPrevented).toBe(false);
		expect(row.getStatus()).toBe("normal");
	}
});

test("a scroll closes the row, and no scroll is prevented", async () => {
	const [row, other] = await show();
	row.openDrawer("right_active");
	touch(other.el, "touchstart", 200, 170);
	expect(row.getStatus()).toBe("normal");

	row.openDrawer("right_active");
	touch(row.el, "touchstart", 200, 50);
	// Both distances are 10 px. A swipe needs more sideways than vertical movement, so a tie is a
	// scroll.
	const move = touch(row.el, "touchmove", 210, 60);
	expect(move.defaultPrevented).toBe(false);
	expect(row.getStatus()).toBe("normal");
	// The direction is decided once for each touch, so moving far sideways later doesn't start a
	// swipe.
	touch(row.el, "touchmove", 300, 60);
	expect(row.getStatus()).toBe("normal");
});

test("another record closes the row and removes its mark, though a finger is down", async () => {
	const [row] = await show();
	drag(row, -70);
	expect(list.el.style.overflowY).toBe("hidden");
	// Setting the same record during a touch leaves the drag alone.
	row.setModel(row.model);
	expect(row.getStatus()).toBe("dragging");

	list.getCollection()?.reset([new Model()]);
	await expect.poll(() => row.getStatus()).toBe("normal");
	// No wait is needed, because the drawer closes without animation for another record.
	expect(getShift(row)).toBe(0);
	expect(row.el.classList.contains("action-active")).toBe(false);
	expect(list.el.style.overflowY).toBe("auto");
	touch(row.el, "touchmove", 100, 50);
	touch(row.el, "touchend");
	expect(row.getStatus()).toBe("normal");
	expect(events).not.toContain("swipe:right");
});

test("a row can be removed while it is open, and by its own swipe", async () => {
	const [row, other] = await show();
	row.openDrawer("left_active");
	list.getCollection()?.remove(row.model as Model);
	row.destroy();
	// Calls on a destroyed row must not throw.
	row.closeDrawer();
	row.openDrawer("right_active");
	// The row is destroyed in the middle of its own touch end, which still has "dragging:end" to
	// raise.
	list.once("swipe:left", (swiped: Row) => swiped.destroy());
	swipe(other, 70);
	await comeToRest();
	const move = touch(document.body, "touchmove", 100, 50);
	expect(move.defaultPrevented).toBe(false);
	expect(list.el.style.overflowY).toBe("auto");
});

test("the actions open when keys reach them, and close for another record", async () => {
	const [row] = await show();
	await userEvent.tab();
	// Tabbing until the button has the focus avoids counting the stops before it.
	while (document.activeElement?.textContent !== "Remove") {
		await userEvent.tab();
	}
	expect(row.getStatus()).toBe("right_active");
	await userEvent.keyboard("{Enter}");
	expect(events).toContain("tap");

	row.setModel(new Model());
	expect(row.getStatus()).toBe("normal");
	// The focus must leave the row, or the next key would act on the new record.
	expect(row.el.contains(document.activeElement)).toBe(false);
});

test("a tap right after a quick swipe counts, and the list scrolls under a finger", async () => {
	const [row] = await show(50);
	await finger([300, 60], [250, 62], [170, 66], [60, 70]);
	expect(row.getStatus()).toBe("right_active");
	await finger([200, 300]);
	await expect.poll(() => events).toContain("tap");

	// The first step goes 1 px sideways and 40 px up, so the row leaves the touch to the list.
	await finger([200, 500], [201, 460], [202, 400], [202, 300]);
	expect(list.el.scrollTop).toBeGreaterThan(50);
});
