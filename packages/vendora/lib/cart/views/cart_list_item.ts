import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { labelRowButton } from "../../core/views/labelRowButton";

/** The details below the product's name, in every kind of row. */
export const details = () => html`
<div class="note">
	<div class="js-from"></div>
	<div class="js-to"></div>
	<div class="js-email"></div>
	<div class="js-color"></div>
	<div class="js-size"></div>
</div>`;

export const price = () => html`
<div class="prices js-prices">
	<span class="full-price js-full-price"></span>
	<span class="selling-price js-selling-price"></span>
</div>`;

/**
 * A line that can be changed. `id` is for the title. Screen readers read the title together with
 * the name of each button.
 */
export default (id: string) => html`
<div class="cart-picture js-picture"></div>
<div class="cart-text">
	<div class="labels js-labels"></div>
	<div class="promotion-names js-promotion-names"></div>
	<button type="button" class="row-button"><span class="product-name few-lines js-title" id="${id}"></span></button>
	${details()}
	<div class="line-prices">
		${price()}
		<div class="js-promotion-prices"></div>
		<div class="js-coupon-prices"></div>
	</div>
</div>
<div class="actions">
	<button type="button" class="wishlist js-wishlist" ${labelRowButton(id, "wish", l("CART_ITEM->ADD_TO_WISHLIST"))}><i class="icon-wishlist"></i><i class="icon-wishlist-full"></i></button>
	<button type="button" class="quantity js-quantity" ${labelRowButton(id, "quantity")}>${l("CART_ITEM->QUANTITY")}: <b class="js-quantity-value"></b><i class="icon-angle-down"></i></button>
</div>
<button type="button" class="remove js-remove" ${labelRowButton(id, "remove", l("CART_ITEM->REMOVE_FROM_CART"))}><i class="icon-cross"></i></button>`;
