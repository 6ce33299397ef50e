/*
 * Builds the content of the upgrade dialog. MessageUpgradeModal finds the button by
 * `js-open-store`, so both must change together.
 */
import { html } from "paneworks";
import type { l as Lookup } from "../../country/localizations";

export default ({ l }: { l: typeof Lookup }) => html`
<div class="message-upgrade-modal-wrapper">
	<h1 class="message-upgrade-modal-text js-message-upgrade-modal-text">${l("MESSAGE_UPGRADE->TEXT")}</h1>
	<button type="button" class="important-button message-upgrade-modal-close-button js-open-store">${l("MESSAGE_UPGRADE->BUTTON")}</button>
</div>`;
