import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** Takes the phone number as it is written, and as it is dialled. */
export default (phone: string, tel: string) => html`
<div class="js-entries"></div>
<div class="return-help">
	<button type="button" class="important-button block-button js-return-confirm"></button>
	<p class="note">${l("ORDERS->RETURN_DESCRIPTION_LINE_1")}</p>
	<p class="heading">${l("ORDERS->RETURN_DESCRIPTION_LINE_2")}</p>
	<button type="button" class="row-menu js-faq"><i class="icon-help-faq"></i><span>${l("ORDERS->RETURN_FAQ_LABEL")} <b>${l("ORDERS->RETURN_FAQ_IMPORTANT_TEXT")}</b></span><i class="icon-angle-right"></i></button>
	<a class="row-menu" href="tel:${tel}"><i class="icon-phone"></i><span>${l("ORDERS->RETURN_PHONE_LABEL")} ${phone}</span></a>
</div>`;
