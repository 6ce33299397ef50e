/*
 * Renders a slot for the code field and the pay button, whose label also works without a price.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default ({ price }: { price?: string | null }) => html`
<div class="js-input-container code"></div>
<button class="important-button block-button js-pay">${l("GIFT_CARD->PAY_BUTTON", { price: price ?? "" })}</button>`;
