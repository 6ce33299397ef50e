import { html } from "paneworks";

/** The outline of a text while the page loads. */
export default () => html`
<div class="text-outline">
	<div class="skeleton line"></div><div class="skeleton line"></div>
	<div class="skeleton line"></div><div class="skeleton line"></div>
</div>`;
