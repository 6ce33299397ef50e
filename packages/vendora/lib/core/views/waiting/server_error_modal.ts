/*
 * Builds the content of the failure dialog. ServerErrorModal listens for taps on
 * `js-server-error-modal-close-button`, so both must change together.
 */
import { html } from "paneworks";
import type { l as Lookup } from "../../country/localizations";

export default ({ l }: { l: typeof Lookup }) => html`
<div class="server-error-modal-wrapper">
	<h1 class="server-error-modal-text js-server-error-modal-text">${l("SERVER_ERROR->TEXT")}</h1>
	<button type="button" class="important-button server-error-modal-close-button js-server-error-modal-close-button">${l("SERVER_ERROR->BUTTON")}</button>
</div>`;
