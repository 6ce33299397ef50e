/*
 * Lays out the summary of a return: a block for the address, then an empty place for the entries.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<div class="block address js-address-block">
	<h2 class="heading">${l("ORDERS->RETURN_SUMMARY_TITLE")}</h2>
	<address class="js-address"></address>
</div>
<h2 class="heading requests-heading">${l("ORDERS->RETURN_SUMMARY_SUBTITLE")}</h2>
<div class="js-entries"></div>`;
