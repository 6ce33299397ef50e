import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { labelRowButton } from "../../core/views/labelRowButton";

/**
 * A saved product, or a category with a number. Only one of the two is shown. The product's
 * title gets the id.
 */
export default (id: string) => html`
<div class="product js-product" hidden>
	<div class="image js-image"></div>
	<div class="mark"><span class="js-name"></span> <span class="js-sku"></span></div>
	<div class="text">
		<button type="button" class="row-button"><span class="product-name few-lines js-summary" id="${id}"></span></button>
		<div class="note">
			<div><span class="js-color"></span><span class="js-size"></span></div>
			<div class="js-store"></div>
		</div>
		<div class="prices js-prices">
			<span class="full-price js-full-price"></span>
			<span class="js-selling-price"></span>
		</div>
		<div class="message js-message" hidden></div>
		<button type="button" class="outline-button js-add-to-cart" ${labelRowButton(id, "buy")} hidden></button>
		<button type="button" class="outline-button js-add-to-picking-list" ${labelRowButton(id, "ask")} hidden>${l("WISHLIST->ADD_TO_PICKING_LIST")}</button>
	</div>
	<button type="button" class="remove js-remove" ${labelRowButton(id, "remove", l("CART->DELETE_PRODUCT_BUTTON"))}><i class="icon-remove"></i></button>
</div>
<button type="button" class="category row-button js-category" hidden>
	<span class="js-category-name"></span>
	<b class="count js-category-count"></b>
	<i class="icon-angle-right"></i>
</button>`;
