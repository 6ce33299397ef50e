/*
 * Gives the message for a failed search, which screen readers announce, with a button to try
 * again.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<div class="products-cover empty-state" role="alert">
	<i class="icon-alert"></i>
	<div class="note">${l("SERVER_ERROR->TEXT")}</div>
	<button type="button" class="outline-button js-search-again">${l("SERVER_ERROR->BUTTON")}</button>
</div>`;
