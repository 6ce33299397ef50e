import { html } from "paneworks";

/** Where a store is, and how far away, as every row tells it. */
export default () => html`
<div class="description">
	<div class="title"></div>
	<div class="address"></div>
	<div class="postalCode"></div>
	<div class="name"></div>
</div>
<div class="distance"></div>`;
