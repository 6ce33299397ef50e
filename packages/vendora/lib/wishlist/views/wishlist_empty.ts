/*
 * Builds the notice for an empty wishlist, in the current language whenever called.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<i class="icon-wishlist"></i>
<div class="heading">${l("WISHLIST->EMPTY_TITLE")}</div>
<div class="note">${l("WISHLIST->EMPTY_TEXT")}</div>`;
