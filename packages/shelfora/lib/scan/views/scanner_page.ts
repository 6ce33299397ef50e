import { html } from "paneworks";
import { l } from "../../core/texts";

/** The two contents of the page, for inside and outside a store. */
export default () => html`
<div class="in-store-face js-in-store" hidden>
	<div class="frame"></div>
	<div class="scan-label" role="heading" aria-level="1">${l("BARCODE->SCAN_THE_BARCODE")}</div>
	<button type="button" class="manual-button js-manual-barcode"><i class="icon-numpad"></i><span>${l("BARCODE->MANUAL_BARCODE_LINE_1")}<br><b>${l("BARCODE->MANUAL_BARCODE_LINE_2")}</b></span></button>
</div>
<div class="out-store-face js-out-of-store" hidden>
	<h1 class="title">${l("SCANNER_PAGE->TITLE_OUT_STORE")}</h1>
	<div class="column-pictures js-banners"></div>
	<div class="actions">
		<p>${l("SCANNER_PAGE->SCAN_FOR_LOGIN_STORE_LABEL")}</p>
		<button type="button" class="important-button block-button js-button-qrcode"><i class="icon-qrcode"></i>${l("SCANNER_PAGE->SCAN_FOR_LOGIN_STORE")}</button>
	</div>
</div>`;
