import { html } from "paneworks";

/** A ribbon at the edge of the card, as long as its text. */
export default (text: string) => html`
<div class="wrap-label">
	<svg viewBox="0 0 204 59.5" preserveAspectRatio="none" aria-hidden="true">
		<path d="M0 48h10v11.5z" opacity="0.5"/>
		<path d="M0 0h190l14 24-14 24H0z"/>
	</svg>
	<div class="label">${text}</div>
</div>`;
