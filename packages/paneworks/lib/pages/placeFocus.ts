import type { ViewStack } from "layerdeck";
import { findPlace, findTitle, focusQuietly } from "../utils/focus";

/**
 * Puts the focus on the title of a page that covers the place where the customer was.
 * Whoever has come by a tab, types in a dialog above or has begun to use the page stays
 * where she is.
 */
export function enterPage(page: HTMLElement, stack?: ViewStack): void {
	const place = findPlace();
	const isCovered =
		!place || (stack?.el.contains(place) && !page.contains(place));
	if (isCovered) focusTitle(page);
}

/** Puts it back on what had led away from the page, unless it has gone somewhere else. */
export function returnToPage(page: HTMLElement, opener: Element | null): void {
	const { activeElement, body } = document;
	const isFree = !activeElement || activeElement === body;
	if (!isFree && !activeElement.closest(".pop")) return;
	const isThere = opener !== null && page.contains(opener);
	if (!isThere || !focusQuietly(opener)) focusTitle(page);
}

function focusTitle(page: HTMLElement): void {
	const target = findTitle(page) ?? page;
	if (!target.hasAttribute("tabindex")) target.tabIndex = -1;
	focusQuietly(target);
}
