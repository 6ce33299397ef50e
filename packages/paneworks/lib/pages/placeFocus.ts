import type { ViewStack } from "layerdeck";
import type { View } from "modelbase";
import {
	findTitles,
	findUsedControl,
	focusQuietly,
	hasLostFocus,
	isShown,
} from "../utils/focus";

/** The members of a page that its focus depends on. */
interface FocusPage {
	el: HTMLElement;
	viewstack: ViewStack | undefined;
	/** Shows the titles of the pages, if they don't do it themselves. */
	navigation: View | undefined;
}

/**
 * Puts the focus on the title of a new page that covers the control used last, or that opens
 * in a dialog which has the focus as a whole. Otherwise the focus doesn't move: the customer
 * has come by a tab, is typing in a dialog above, or uses the new page already.
 */
export function focusNewPage(page: FocusPage): void {
	const place = findUsedControl();
	const isBehind =
		page.viewstack?.el.contains(place) && !page.el.contains(place);
	if (!place || isBehind || place.contains(page.el)) focusTitle(page);
}

/**
 * Returns the focus to the control that had opened the page above this one, unless the focus has
 * moved elsewhere.
 */
export function restoreFocus(page: FocusPage, opener: Element | null): void {
	const { activeElement } = document;
	// When nothing in a dialog has the focus, the dialog itself has it.
	const isFree = !activeElement || activeElement.contains(page.el);
	if (!isFree && !activeElement.closest(".pop")) return;
	const isThere = opener !== null && page.el.contains(opener);
	if (!isThere || !focusQuietly(opener)) focusTitle(page);
}

/**
 * Puts the focus on the title when the control that had it is hidden, as after a change of the
 * tab.
 */
export function recoverFocus(page: FocusPage): void {
	if (hasLostFocus()) focusTitle(page);
}

/**
 * Whether the page can't have the focus yet, because a dialog above it is still closing, or the
 * browser's own message is open.
 */
export function isBehindDialog(page: HTMLElement): boolean {
	if (document.querySelector("dialog:modal")) return true;
	const isOutOfReach = page.closest("[inert]") !== null;
	return isOutOfReach && document.querySelector(".ui-modal.pop") !== null;
}

/** Whether the page is in front of the customer, but its title only appears with its content. */
export function isTitleLate(page: FocusPage): boolean {
	const titles = findPageTitles(page);
	return isShown(page.el) && titles.length > 0 && !titles.some(isShown);
}

export function focusTitle(page: FocusPage): void {
	const { el } = page;
	const titles = findPageTitles(page);
	const canHaveFocus = (title: HTMLElement) =>
		isShown(title) && !title.closest("[inert]");
	const target = titles.length > 0 ? titles.find(canHaveFocus) : el;
	if (target && !target.hasAttribute("tabindex")) target.tabIndex = -1;
	focusQuietly(target);
}

function findPageTitles({ el, navigation }: FocusPage): HTMLElement[] {
	return [navigation?.el ?? [], el].flat().flatMap(findTitles);
}
