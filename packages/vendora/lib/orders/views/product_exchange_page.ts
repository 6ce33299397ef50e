/*
 * Lays out the page for choosing another colour or size of a piece. The colours stand beside a
 * picture, the sizes follow, and the details of the product come last. The places for the choices,
 * texts and prices start empty, and only the labels are fixed.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

export default () => html`
<p class="exchange-lead">${l("PRODUCT_EXCHANGE->LEAD")}</p>
<div class="exchange-colors">
	<div class="picture js-picture"></div>
	<div>
		<h2 class="heading">${l("MINI_PRODUCT->COLORS_LABEL")}</h2>
		<div class="selector-grid js-colors"></div>
	</div>
</div>
<div class="exchange-sizes">
	<h2 class="heading">${l("MINI_PRODUCT->SIZES_LABEL")}</h2>
	<div class="selector-grid js-sizes"></div>
</div>
<div class="exchange-details">
	<div class="product-name js-title"></div>
	<div class="note">${l("PRODUCTS->PRODUCT_NAME_LABEL")} <span class="js-name"></span></div>
	<div class="note">${l("PRODUCTS->PRODUCT_CODE_LABEL")} <span class="js-code"></span></div>
	<div class="prices js-prices"><span class="full-price js-full-price"></span><span class="selling-price js-selling-price"></span></div>
	<div class="rich-text js-description"></div>
</div>`;
