/*
 * Shows the loading screen in a small box, with a button for each way in which it can end. A click
 * shows the screen, and after a fixed wait calls the method that the button stands for.
 */
import { create } from "classbin";
import { html } from "paneworks";
import prepareShop from "../../packages/vendora/demo/support/prepareShop";
import loading from "../loading/loading";

export const title = "Loading screen";

const WAIT_MS = 3000;
/** By then the loading screen shows. */
const SHOWN_MS = 300;

type Answer = "hide" | "success" | "error";

const buttons: [label: string, answer: Answer][] = [
	["Wait", "hide"],
	["Wait for a success", "success"],
	["Wait for an error", "error"],
];

export async function show(stage: HTMLElement): Promise<void> {
	await prepareShop();
	const screen = create("LoadingScreenView", {
		template: loading,
		templateSuccess: html`<i class="icon-check"></i>`,
		templateError: html`<i class="icon-delete"></i>`,
	}).render();
	const wait = (answer: Answer) => {
		screen.show();
		// The answer is itself the name of the screen's method, so a new entry in the list needs a
		// method of that name.
		setTimeout(() => screen[answer](), WAIT_MS);
	};
	for (const [label, answer] of buttons) {
		const button = document.createElement("button");
		button.className = "outline-button block-button";
		button.textContent = label;
		button.addEventListener("click", () => wait(answer));
		stage.append(button);
	}
	const place = document.createElement("div");
	place.style.cssText = "position: relative; height: 200px";
	place.append(screen.el);
	stage.append(place);
	wait("hide");
	// Returns after 300 ms, while the first run still has most of its 3000 ms to go.
	await new Promise((resolve) => setTimeout(resolve, SHOWN_MS));
}
