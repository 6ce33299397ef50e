/*
 * Lays out the request for a new password, with an empty container for the fields and a save
 * button.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<h1 class="title">${l("PASSWORD_FORGOTTEN->HEADER_TILTE")}</h1>
<p class="note">${l("PASSWORD_FORGOTTEN->HEADER_TEXT")}</p>
<div class="fields js-fields"></div>
<button class="important-button block-button js-save">${l("PASSWORD_FORGOTTEN->SUBMIT_BUTTON")}</button>`;
