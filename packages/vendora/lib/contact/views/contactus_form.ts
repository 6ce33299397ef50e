/*
 * Builds the frame of the contact form, with empty elements that ContactUsForm fills by their
 * "js-" classes. Renaming such a class here breaks the matching selector there.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

interface ContactForm {
	productCode?: string | null;
	productName?: string | null;
}

/**
 * The product box appears when either value is there, and each row depends on its own value: a
 * code without a name gives one row. The button starts disabled until
 * MessageForm.onPrivacyChange() enables it.
 */
export default ({ productCode, productName }: ContactForm) => html`
<h2 class="heading">${l("CONTATCTUS->CALL_TITLE")}</h2>
<p>${l("CONTATCTUS->CALL_TEXT")}</p>
<h2 class="heading write form-part">${l("CONTATCTUS->WRITE_TITLE")}</h2>
<div class="js-writer"></div>
${
	(productCode || productName) &&
	html`
<div class="product">
	${productCode && pair(l("PRODUCTS->PRODUCT_CODE_LABEL"), productCode)}
	${productName && pair(l("PRODUCTS->PRODUCT_NAME_LABEL"), productName)}
</div>`
}
<div class="message js-message"></div>
<div class="notice js-returns" hidden><i class="icon-info"></i><div class="note">${l("CONTACTUS->INFO_RETURNS_AND_REFUNDS")}</div></div>
<div class="privacy js-privacy"></div>
<button class="important-button block-button js-send" disabled>${l("CONTACTUS->BUTTON_SUBMIT")}</button>`;

/**
 * Can stand below its use, because the template runs only when called, after the module is loaded.
 */
const pair = (label: string, value: string) => html`
<div class="pair"><span>${label}</span><span>${value}</span></div>`;
