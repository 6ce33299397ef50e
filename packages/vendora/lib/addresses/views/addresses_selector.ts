import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** The form makes the radios of its rows one group. */
export default () => html`
<form class="js-list"></form>
<button type="button" class="outline-button block-button js-add"><i class="icon-plus"></i>${l("ADDRESSES_SELECTOR->ADD_NEW_ADDRESS")}</button>`;
