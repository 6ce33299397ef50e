/*
 * Builds the card form: one mark for each entry of BRANDS, places for the fields, and one button,
 * which pays if there is a price and saves if it is missing or empty.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { BRANDS } from "./brands";

export default ({ price }: { price?: string | null }) => html`
<ul class="brands">${Object.entries(BRANDS).map(
	([type, name]) =>
		html`<li class="brand-mark" data-type="${type}">${name}</li>`,
)}</ul>
<div class="js-fields"></div>
<div class="pair-of-fields js-pair"></div>
${
	price
		? html`<button class="important-button block-button js-pay">${l("CREDIT_CARD->PAY_BUTTON", { price })}</button>`
		: html`<button class="important-button block-button js-save">${l("CREDIT_CARD->SAVE_BUTTON")}</button>`
}`;
