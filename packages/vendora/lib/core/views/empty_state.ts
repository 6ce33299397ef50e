import { html } from "paneworks";

/** Shown by a list that has no rows. */
export default (icon: string, text: string) => html`
<div class="empty-state"><i class="${icon}"></i><div class="heading">${text}</div></div>`;
