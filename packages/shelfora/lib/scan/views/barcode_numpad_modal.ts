/*
 * Gives the fixed markup for typing in a barcode: a preview that starts empty and a confirm
 * button, with js- classes as hooks.
 */
import { html } from "paneworks";
import { l } from "../../core/texts";

export default () => html`
<div class="barcode-numpad js-numpad">
	<i class="icon-numpad"></i>
	<div class="text">${l("BARCODE_NUMPAD_MODAL->LABEL")}</div>
	<div class="preview js-preview"></div>
</div>
<div class="numpad-confirm">
	<button type="button" class="important-button block-button js-confirm">${l("BARCODE_NUMPAD_MODAL->BUTTON_CONFIRM")}</button>
</div>`;
