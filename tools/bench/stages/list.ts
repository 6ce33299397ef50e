import "paneworks/styles.css";
import "../list/page.css";
import { create } from "../list/items";
import { showOurs } from "../list/ours";
import { showTheirs } from "../list/theirs";

const stage = create("div");
stage.style.cssText = "position: absolute; inset: 0";
document.body.append(stage);

const shows = { ours: showOurs, theirs: showTheirs };

let scroller: HTMLElement;

Object.assign(window, {
	showList(name: keyof typeof shows): void {
		scroller = shows[name](stage);
	},
	/** How far the list scrolls. */
	measureList: () => scroller.scrollHeight - scroller.clientHeight,
	countElements: () => stage.getElementsByTagName("*").length,
});
