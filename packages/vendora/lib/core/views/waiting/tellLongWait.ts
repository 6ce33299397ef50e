import context from "ambientbox";
import { isShown } from "paneworks";
import { l } from "../../country/localizations";
import { newDiv } from "../../helpers/dom";

/** Screen readers say nothing about shorter waits. */
export const LONG_WAIT_MS = 1200;
/** Screen readers have read the text by then. */
const READ_AFTER_MS = 1000;

/**
 * Called when a page has opened. If it still shows grey places after a while, screen readers say
 * that the customer has to wait. The loading screen tells it by itself.
 */
export function tellLongWait(page: HTMLElement): void {
	const status = newDiv(
		{ className: "for-screen-readers", role: "status" },
		page,
	);
	setTimeout(() => {
		const isWaiting = [...page.querySelectorAll(".skeleton")].some(isShown);
		if (isWaiting && !context.loadingScreen?.isVisible())
			status.textContent = l("LOADING_SCREEN->LABEL");
		setTimeout(() => status.remove(), READ_AFTER_MS);
	}, LONG_WAIT_MS);
}
