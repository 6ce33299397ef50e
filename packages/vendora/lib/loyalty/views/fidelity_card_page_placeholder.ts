import { html } from "paneworks";

/** The outline of the page while it loads. The app isn't covered, because the card can come before the other parts. */
export default () => html`
<div class="outline">
	<div class="skeleton card"></div>
	<div class="skeleton line"></div><div class="skeleton line"></div>
	<div class="skeleton line"></div><div class="skeleton line"></div>
</div>`;
