const CONTROLS = "a[href], button, input, select, textarea";

/**
 * Tells screen readers how to select a row, after its first render. A row without controls is
 * a button itself, unless it has another role. In a row with controls the element with the
 * class "row-button" selects it, or else the row gets the focus.
 */
export function describeRow(row: HTMLElement): void {
	const isSelectable = row.hasAttribute("tabindex");
	if (!isSelectable) return;
	if (row.querySelector(".row-button")) row.removeAttribute("tabindex");
	else if (!row.querySelector(CONTROLS)) {
		if (row.role === "listitem") row.role = "button";
		// A list contains list items alone, so with other roles it is no list for screen readers.
		row.parentElement?.removeAttribute("role");
	}
}

/** The element that gets the focus for the row. */
export function findRowButton(row: HTMLElement): HTMLElement {
	const buttons = row.querySelectorAll<HTMLElement>(".row-button");
	return [...buttons].find((button) => button.offsetParent) ?? row;
}
