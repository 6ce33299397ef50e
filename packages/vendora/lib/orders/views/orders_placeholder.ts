import { html } from "paneworks";

const line = html`<div class="skeleton line"></div>`;

const row = html`
<div class="orders-list-item ruled">${[line, line, line, line, line, line]}</div>`;

/** The first rows of the list, while the orders are on their way. */
export default () => html`
<div class="orders-cover js-cover" aria-hidden="true">${[row, row, row, row, row, row]}</div>`;
