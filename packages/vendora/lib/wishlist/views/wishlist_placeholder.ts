/*
 * Builds a hidden cover of four skeleton rows; the row is made once, on load, holding no data.
 */
import { html } from "paneworks";

const row = html`
<div class="wishlist-list-item ruled">
	<div class="product">
		<div class="image skeleton"></div>
		<div class="text"><div class="skeleton line"></div><div class="skeleton line"></div></div>
	</div>
</div>`;

export default () => html`
<div class="wishlist-cover js-cover" aria-hidden="true" hidden>${row}${row}${row}${row}</div>`;
