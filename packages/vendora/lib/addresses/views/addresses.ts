/*
 * Gives the markup for a list of addresses: an empty container, then the buttons to add an address
 * and to save.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<div class="list js-list"></div>
<div class="bottom-button js-bottom">
	<button type="button" class="outline-button block-button js-add"><i class="icon-plus"></i>${l("ADDRESSES->ADD_NEW_ADDRESS")}</button>
	<button type="button" class="important-button block-button js-save">${l("ADDRESSES->SAVE")}</button>
</div>`;
