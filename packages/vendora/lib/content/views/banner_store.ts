import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** The way to the chosen store takes the place of the way to the nearest one. */
export default () => html`
<div class="title">${l("BANNER_STORE->OUR_STORES")}</div>
<div class="banner-store-quantity js-quantity"></div>
<div class="js-choice"></div>
<button type="button" class="outline-button block-button js-find">${l("BANNER_STORE->FIND_NEAREST")}</button>
<button type="button" class="outline-button block-button hide js-store">${l("BANNER_STORE->GO_TO_STORE")}</button>`;
