const CONTROLS = "a[href], button, input, select, textarea";

/**
 * Tells screen readers how a row is selected, once its markup is there. One without
 * controls is a button as a whole, unless it says what else it is. One that has some names the button that selects it by
 * the class "row-button", or is reached itself.
 */
export function introduceRow(row: HTMLElement): void {
	const isSelectable = row.hasAttribute("tabindex");
	if (!isSelectable) return;
	if (row.querySelector(".row-button")) row.removeAttribute("tabindex");
	else if (!row.querySelector(CONTROLS)) {
		if (row.role === "listitem") row.role = "button";
		// Buttons and boxes to tick are no items of a list.
		row.parentElement?.removeAttribute("role");
	}
}

/** What takes the focus for the row. */
export function findRowButton(row: HTMLElement): HTMLElement {
	const buttons = row.querySelectorAll<HTMLElement>(".row-button");
	return [...buttons].find((button) => button.offsetParent) ?? row;
}
