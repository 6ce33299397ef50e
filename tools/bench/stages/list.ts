/*
 * Puts functions on the window that show one of two lists and count the stage's elements while it
 * scrolls. showList must run first, because it sets the scroller that countElements moves.
 */
import "paneworks/styles.css";
import "../list/page.css";
import { create } from "../list/items";
import { showOurs } from "../list/ours";
import { showTheirs } from "../list/theirs";

const SAMPLES = 100;
const SAMPLE_STEP_PX = 77;

const stage = create("div");
stage.className = "stage";
stage.style.cssText = "position: absolute; inset: 0";
document.body.append(stage);

const shows = { ours: showOurs, theirs: showTheirs };

let scroller: HTMLElement;

Object.assign(window, {
	showList(name: keyof typeof shows): void {
		scroller = shows[name](stage);
	},
	/** Scrolls through the list, and returns the greatest number of elements at the same time. */
	async countElements(): Promise<number> {
		let most = 0;
		for (let top = 0; top < SAMPLES * SAMPLE_STEP_PX; top += SAMPLE_STEP_PX) {
			scroller.scrollTop = top;
			await new Promise(requestAnimationFrame);
			// The second frame gives the list time to react to the scroll before its elements are
			// counted.
			await new Promise(requestAnimationFrame);
			most = Math.max(most, stage.getElementsByTagName("*").length);
		}
		scroller.scrollTop = 0;
		return most;
	},
});
