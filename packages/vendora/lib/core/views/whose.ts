import { html } from "paneworks";

/**
 * For a button that stands in every row: who can't see where it stands hears what it does
 * and then the row's title, the element whose id is given.
 */
export const whose = (title: string, action: string, label?: string) => html`
id="${title}-${action}" aria-labelledby="${title}-${action} ${title}" ${label && html`aria-label="${label}"`}`;
