import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { labelRowButton } from "../../core/views/labelRowButton";

/** `id` is for the title of the row. Screen readers read this title together with the name of each button. */
export default (id: string) => html`
<div class="picture js-picture"><span class="badge js-badge" hidden></span></div>
<div class="text">
	<div class="product-name js-summary" id="${id}"></div>
	<div class="note">
		<div class="js-color">${l("ORDERS->ENTRY_COLOR")}: <span class="js-color-value"></span></div>
		<div class="js-size">${l("ORDERS->ENTRY_SIZE")}: <span class="js-size-value"></span></div>
		<div class="js-wanted"></div>
	</div>
	<div class="prices js-price"></div>
	<div class="points js-points"><i class="icon-points"></i><span><b class="js-points-value"></b> ${l("ORDERS->ENTRY_FIDELITY_POINTS")}</span></div>
</div>
<div class="accordion price-details js-order-entry-promo-discounts">
	<button type="button" class="accordion-title js-order-entry-promo-discounts-header" aria-expanded="false" ${labelRowButton(id, "price")}>${l("CART_ITEM->HEADER_TITLE_PROMO_DISCOUNTS")}</button>
	<div>
		<div class="pair js-spent-points"><span>${l("CART_ITEM->TITLE_FIDELITY_POINTS_SPEND")}</span><span class="js-spent-points-value"></span></div>
		<div class="pair js-coupon"><span>${l("CART_ITEM->TITLE_FIDELITY_POINTS_SPEND_VALUE")}</span><span class="prices discounted"><span class="full-price original-price js-original-price"></span><b class="selling-price js-selling-price"></b></span></div>
		<div class="pair js-final-price"><span>${l("ORDET-ITEM->FINAL_PRICE")}</span><b class="js-final-price-value"></b></div>
	</div>
</div>
<div class="checkbox js-checkbox"></div>
<div class="request js-request">
	<button type="button" class="outline-button js-returnable" ${labelRowButton(id, "return")}>${l("ORDERS->ENTRY_BUTTON_RETURN")}</button>
	<button type="button" class="outline-button js-exchangeable" ${labelRowButton(id, "exchange")}>${l("ORDERS->ENTRY_BUTTON_EXCHANGEABLE")}</button>
	<div class="request-label js-request-label"><i class="icon-check"></i><span class="js-request-label-text"></span></div>
	<button type="button" class="inline-button js-edit-request" ${labelRowButton(id, "edit")}>${l("ORDERS->MODIFY_REQUEST")}</button>
	<button type="button" class="inline-button js-remove-request" ${labelRowButton(id, "remove")}>${l("ORDERS->CANCEL_REQUEST")}</button>
	<div class="note js-returned">${l("ORDERS->ENTRY_RETURN_REQUESTED")}</div>
</div>`;
