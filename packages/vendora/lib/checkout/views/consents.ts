/*
 * Lays out two empty places, the privacy checkbox above the one for the terms.
 */
import { html } from "paneworks";

export default () => html`
<div class="block consents">
	<div class="js-privacyCheckboxField"></div>
	<div class="js-termAndConditionsCheckboxField"></div>
</div>`;
