import { html } from "paneworks";

/** What a list shows in place of its rows when it has none. */
export default (icon: string, text: string) => html`
<div class="empty-state"><i class="${icon}"></i><div class="heading">${text}</div></div>`;
