import { html } from "paneworks";

const text = html`
<div class="text-outline">
	<div class="skeleton line"></div><div class="skeleton line"></div>
	<div class="skeleton line"></div><div class="skeleton line"></div>
</div>`;

/** The outline of some texts while the page loads. */
export default () => html`${[text, text, text]}`;
