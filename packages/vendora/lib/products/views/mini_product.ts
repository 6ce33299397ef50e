import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** The scanned product, its colours and sizes, and buttons to ask the staff for it or to save it. */
export default () => html`
<div class="mini-product-preview">
	<div class="picture js-picture"></div>
	<div class="text">
		<h1 class="js-title"></h1>
		<p class="note">${l("MINI_PRODUCT->COLOUR")}: <span class="js-color"></span></p>
		<p class="note">${l("MINI_PRODUCT->SIZE")}: <span class="js-size"></span></p>
		<div class="prices js-prices"><span class="full-price js-full-price"></span><span class="selling-price js-selling-price"></span></div>
		<button type="button" class="inline-button js-open-product-page">${l("MINI_PRODUCT->OPEN_PRODUCT_PAGE")}</button>
	</div>
</div>
<div class="mini-product-choice js-colors-block" hidden>
	<h2 class="heading">${l("MINI_PRODUCT->COLORS_LABEL")}</h2>
	<div class="selector-grid js-colors"></div>
</div>
<div class="mini-product-choice js-sizes-block" hidden>
	<h2 class="heading">${l("MINI_PRODUCT->SIZES_LABEL")}</h2>
	<div class="selector-grid js-sizes"></div>
</div>
<div class="mini-product-buttons">
	<div class="stock-status js-availability" hidden><i class="js-availability-icon"></i><span class="js-availability-status" role="status"></span></div>
	<button type="button" class="important-button block-button js-add-to-picklist-button" hidden>${l("MINI_PRODUCT->ADD_TO_PICKLIST_BUTTON")}</button>
	<button type="button" class="outline-button block-button disabled js-add-to-wishlist-button"><i class="icon-wishlist"></i>${l("MINI_PRODUCT->ADD_TO_WISHLIST_BUTTON")}</button>
</div>`;
