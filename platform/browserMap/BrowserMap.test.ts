/*
 * Drives a real map in the page with synthetic pointer events and camera moves, then reads the
 * result from where the marker pictures land on the screen. Each test starts with Milan in the
 * middle and Genoa as the second marker, both sharing one tap handler.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import BrowserMap from "./BrowserMap";

const MILAN = { lat: 45.46, lng: 9.19 };
const GENOA = { lat: 44.4, lng: 8.94 };
const CAMERA = { target: MILAN, zoom: 8 };
const ROUND = { url: "empty.gif", size: { width: 30, height: 30 } };

let box: HTMLElement;
let map: BrowserMap;
const tap = vi.fn();

beforeEach(async () => {
	tap.mockClear();
	box = document.createElement("div");
	box.style.cssText = "position: fixed; inset: 0 0 auto; height: 400px";
	document.body.append(box);
	map = new BrowserMap(box, CAMERA);
	for (const position of [MILAN, GENOA]) {
		const marker = await map.addMarker({ position, icon: ROUND });
		marker.onClick(tap);
	}
});

afterEach(() => {
	map.remove();
	box.remove();
});

/**
 * Gives the centre of a marker in page pixels: 15 is half of the 30-pixel icon. Index 0 is Milan
 * and 1 is Genoa, in the order they were added.
 */
function locate(index: number): [x: number, y: number] {
	const picture = box.querySelectorAll("img")[index];
	const { left, top } = picture?.getBoundingClientRect() ?? new DOMRect();
	return [Math.round(left + 15), Math.round(top + 15)];
}

/** Raises a finger's event on the marker of Milan. The point can be anywhere on the page. */
function point(name: string, clientX: number, clientY: number, pointerId = 1) {
	// The listeners sit on the map's box, so the event must bubble up from the picture.
	const options = { pointerId, clientX, clientY, bubbles: true };
	box.querySelector("img")?.dispatchEvent(new PointerEvent(name, options));
}

test("a finger drags the map, and taps a marker only when it doesn't move", () => {
	// The steps add up to 60 pixels each way, from (195, 200) to (255, 260). That is beyond the
	// tap slop, so the click is swallowed.
	const drag = () => {
		point("pointerdown", 195, 200);
		point("pointermove", 205, 230);
		point("pointermove", 255, 260);
		point("pointerup", 255, 260);
		point("click", 255, 260);
	};
	expect(locate(0)).toEqual([195, 200]);
	drag();
	expect(locate(0)).toEqual([255, 260]);
	expect(tap).not.toHaveBeenCalled();
	point("pointerdown", 255, 260);
	point("pointerup", 255, 260);
	point("click", 255, 260);
	expect(tap).toHaveBeenCalledOnce();

	map.setGestures({ scroll: false, zoom: false, tilt: false, rotate: false });
	drag();
	expect(locate(0)).toEqual([255, 260]);
});

test("two fingers stretch what lies between them", () => {
	const distance = () => Math.abs(locate(1)[1] - locate(0)[1]);
	const before = distance();
	point("pointerdown", 195, 150, 1);
	point("pointerdown", 195, 250, 2);
	// The fingers go from 100 to 150 to 200 pixels apart: 1.5 times 4/3 doubles the scale. Their
	// middle shifts up 25 pixels and back, so Milan stays put.
	point("pointermove", 195, 100, 1);
	point("pointermove", 195, 300, 2);
	expect(distance() / before).toBeCloseTo(2, 1);
	expect(locate(0)).toEqual([195, 200]);
});

test("a second move of the camera ends the first one", async () => {
	const first = map.moveCamera({ target: GENOA, zoom: 15 }, 300);
	await map.moveCamera({ target: GENOA, zoom: 10 }, 50);
	// The replaced move must still resolve, or this would hang.
	await first;
	expect(locate(1)).toEqual([195, 200]);
});
