import type { ViewStack } from "layerdeck";
import type { View } from "modelbase";
import {
	findPlace,
	findTitles,
	focusQuietly,
	hasLostPlace,
	isShown,
} from "../utils/focus";

/** A page as far as its focus goes. */
interface FocusPage {
	el: HTMLElement;
	viewstack: ViewStack | undefined;
	/** Has the titles of its stack's pages, if the pages don't show them. */
	navigation: View | undefined;
}

/**
 * Puts the focus on the title of a page that covers the place where the customer was, or
 * that opens in a dialog which has the focus as a whole.
 * Whoever has come by a tab, types in a dialog above or has begun to use the page stays
 * where she is.
 */
export function enterPage(page: FocusPage): void {
	const place = findPlace();
	const isBehind =
		page.viewstack?.el.contains(place) && !page.el.contains(place);
	if (!place || isBehind || place.contains(page.el)) focusTitle(page);
}

/** Puts it back on what had led away from the page, unless it has gone somewhere else. */
export function returnToPage(page: FocusPage, opener: Element | null): void {
	const { activeElement } = document;
	// The dialog around the page keeps a focus that nothing in it has.
	const isFree = !activeElement || activeElement.contains(page.el);
	if (!isFree && !activeElement.closest(".pop")) return;
	const isThere = opener !== null && page.el.contains(opener);
	if (!isThere || !focusQuietly(opener)) focusTitle(page);
}

/** Puts it on the title when it went with what had led here, as from one tab to another. */
export function catchFocus(page: FocusPage): void {
	if (hasLostPlace()) focusTitle(page);
}

/** A dialog that closes keeps everything else out of reach until it is gone. */
export function isBehindClosingDialog(page: HTMLElement): boolean {
	const isOutOfReach = page.closest("[inert]") !== null;
	return isOutOfReach && document.querySelector(".ui-modal.pop") !== null;
}

function focusTitle({ el, navigation }: FocusPage): void {
	const titles = [navigation?.el ?? [], el].flat().flatMap(findTitles);
	const canHaveFocus = (title: HTMLElement) =>
		isShown(title) && !title.closest("[inert]");
	const target = titles.length > 0 ? titles.find(canHaveFocus) : el;
	if (target && !target.hasAttribute("tabindex")) target.tabIndex = -1;
	focusQuietly(target);
}
