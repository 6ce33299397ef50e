import { focusQuietly } from "../../utils/focus";
import type ListView from "../ListView";
import { findRowButton } from "./introduceRow";
import type { Placeholder } from "./RowPool";

/** Enter taps the focused row, the arrows go to the rows beside it, Tab through all controls. */
export function pressKey(list: ListView, event: KeyboardEvent): void {
	if (event.key === "Tab") putInOrder(list);
	const { target } = event;
	const item = list.items.find(({ el }) => el.contains(target as Node));
	if (!item || findRowButton(item.el) !== target) return;
	const [before, after] = list.isVertical()
		? ["ArrowUp", "ArrowDown"]
		: ["ArrowLeft", "ArrowRight"];
	const step = list.getItemsPerRow();
	const isEnter = event.key === "Enter" || event.key === " ";
	// The click of a button comes by itself.
	if (isEnter && item.el === target) item.el.click();
	else if (event.key === before) findButtonAt(list, item.index - step)?.focus();
	else if (event.key === after) findButtonAt(list, item.index + step)?.focus();
	else return;
	event.preventDefault();
}

/**
 * Keys and screen readers go through the rows as they stand in the document, where each
 * shows another item as the list scrolls: this puts them in the order of their items.
 * The one that has the focus, or else one in view, stays where it is.
 */
export function putInOrder(list: ListView): void {
	const shown = list.items
		.filter(({ index }) => index >= 0)
		.sort((a, b) => a.index - b.index);
	const focused = shown.findIndex(hasFocus);
	const start = focused < 0 ? findInView(list, shown) : focused;
	place(shown.slice(0, start + 1).reverse(), "before");
	place(shown.slice(start), "after");
}

/**
 * A row that shows another item by now may have the focus on a control that was meant for
 * the last one. It goes to the row's own button, or to the last row where none is left.
 */
export function leaveControl(list: ListView, { el, view }: Placeholder): void {
	const { activeElement } = document;
	if (!activeElement || !el.contains(activeElement)) return;
	if (!view?.model) focusQuietly(findButtonAt(list, list.getItemsCount() - 1));
	else if (!activeElement.matches(".row-button"))
		focusQuietly(findRowButton(el));
}

/** Each next to the one before it; what is there already isn't touched. */
function place(items: Placeholder[], side: "before" | "after"): void {
	for (const [index, { el }] of items.entries()) {
		const last = items[index - 1]?.el;
		const neighbour =
			side === "after"
				? last?.nextElementSibling
				: last?.previousElementSibling;
		if (last && neighbour !== el) last[side](el);
	}
}

function hasFocus({ el }: Placeholder): boolean {
	return el.contains(document.activeElement);
}

function findInView(list: ListView, shown: Placeholder[]): number {
	const first = Math.max(list.getStartIndex(), 0);
	return Math.max(
		shown.findIndex(({ index }) => index >= first),
		0,
	);
}

function findButtonAt(list: ListView, index: number): HTMLElement | undefined {
	const item = list.getItemAtIndex(index);
	return item?.index === index ? findRowButton(item.el) : undefined;
}
