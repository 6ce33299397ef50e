import { html } from "paneworks";

/**
 * Attributes for a button that every row of a list has. A screen reader then says what the
 * button does and the title of its row, which is the element with the id `title`.
 */
export const labelRowButton = (
	title: string,
	action: string,
	label?: string,
) => html`
id="${title}-${action}" aria-labelledby="${title}-${action} ${title}" ${label && html`aria-label="${label}"`}`;
