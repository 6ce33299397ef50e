/*
 * Builds the message shown when banners fail to load, with a `js-retry` button for the view to
 * handle.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default (message: string) => html`
<div class="banners-failure empty-state" role="alert">
	<div class="note">${message}</div>
	<button type="button" class="outline-button js-retry">${l("SERVER_ERROR->BUTTON")}</button>
</div>`;
