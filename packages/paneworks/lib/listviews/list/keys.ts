import { focusQuietly } from "../../utils/focus";
import type ListView from "../ListView";
import { findRowButton } from "./describeRow";
import type { Placeholder } from "./RowPool";

/**
 * Enter and Space select the row with the focus, the arrows go to the next rows, and Tab goes
 * through all controls.
 */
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
	// A real button raises its click itself.
	if (isEnter && item.el === target) item.el.click();
	else if (event.key === before) findButtonAt(list, item.index - step)?.focus();
	else if (event.key === after) findButtonAt(list, item.index + step)?.focus();
	else return;
	event.preventDefault();
}

/**
 * Puts the row elements into the order of their items, as keys and screen readers follow the
 * order in the document. The element with the focus stays, or else a visible one, and the
 * others move around it.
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
 * Moves the focus when a row gets another item while one of its controls has the focus. It goes to
 * the row's own button, or to the last row of the list when the row has no item any more.
 */
export function moveFocusToRow(
	list: ListView,
	{ el, view }: Placeholder,
): void {
	const { activeElement } = document;
	if (!activeElement || !el.contains(activeElement)) return;
	if (!view?.model) focusQuietly(findButtonAt(list, list.getItemsCount() - 1));
	else if (!activeElement.matches(".row-button"))
		focusQuietly(findRowButton(el));
}

/** Puts each element next to the one before it. Elements in the right place aren't moved. */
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
