/*
 * Builds the fixed markup of the strip and looks up its texts at each call. The elements for the
 * number and the message start empty.
 */
import { html } from "paneworks";
import { l } from "../../core/texts";

export default () => html`
<div class="picking-id"><span>${l("WIDJET-MONITOR->PICKING_ID_LABEL")}</span><b class="js-picking-id"></b></div>
<button type="button" class="request-button js-button-repeat-request">${l("WIDJET-MONITOR->BUTTON_REPEAT_REQUEST_PICKING_ID")}</button>
<div class="message js-message" role="status"></div>
<button type="button" class="open-button js-button-open">${l("WIDJET-MONITOR->BUTTON_OPEN")}</button>`;
