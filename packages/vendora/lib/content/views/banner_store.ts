import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** The button for the chosen store replaces the one for the nearest store. */
export default () => html`
<h2 class="title">${l("BANNER_STORE->OUR_STORES")}</h2>
<div class="banner-store-quantity js-quantity"></div>
<div class="js-choice"></div>
<button type="button" class="outline-button block-button js-find">${l("BANNER_STORE->FIND_NEAREST")}</button>
<button type="button" class="outline-button block-button js-store" hidden>${l("BANNER_STORE->GO_TO_STORE")}</button>`;
