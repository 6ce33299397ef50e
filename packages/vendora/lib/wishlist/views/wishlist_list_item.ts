import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** One of the two parts shows: a saved product, or how many there are of a category. */
export default () => html`
<div class="product js-product" hidden>
	<div class="image js-image"></div>
	<div class="mark"><span class="js-name"></span> <span class="js-sku"></span></div>
	<div class="text">
		<div class="product-name js-summary"></div>
		<div class="note">
			<div><span class="js-color"></span><span class="js-size"></span></div>
			<div class="js-store"></div>
		</div>
		<div class="prices js-prices">
			<span class="full-price js-full-price"></span>
			<span class="js-selling-price"></span>
		</div>
		<div class="message js-message" hidden></div>
		<button type="button" class="outline-button js-add-to-cart" hidden></button>
		<button type="button" class="outline-button js-add-to-picking-list" hidden>${l("WISHLIST->ADD_TO_PICKING_LIST")}</button>
	</div>
	<button type="button" class="remove js-remove" aria-label="${l("WISHLIST->REMOVE_PRODUCT_TITLE")}"><i class="icon-remove"></i></button>
</div>
<div class="category js-category" hidden>
	<span class="js-category-name"></span>
	<b class="count js-category-count"></b>
	<i class="icon-angle-right"></i>
</div>`;
