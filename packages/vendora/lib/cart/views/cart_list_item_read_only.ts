import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { details, price } from "./cart_list_item";

/** A line of an order. Its price detail unfolds at a tap. */
export default () => html`
<div class="cart-picture js-picture"></div>
<div class="cart-text">
	<div class="product-name few-lines js-title"></div>
	${details()}
	<div class="note">${l("CART_ITEM->QUANTITY")}: <span class="js-quantity-value"></span></div>
	<div class="prices line-prices"><span class="js-final-price"></span></div>
	<div class="points js-earned-points"><i class="icon-points"></i><b class="js-earned-points-value"></b>${l("CART_ITEM->FIDELITY_POINTS_EARNED")}</div>
</div>
<div class="price-detail js-price-detail">
	<button type="button" class="price-detail-header js-price-detail-header" aria-expanded="false">${l("CART_ITEM->HEADER_TITLE_PROMO_DISCOUNTS")}<i class="icon-angle-down"></i></button>
	<div class="price-detail-content">
		<div class="labels js-labels"></div>
		${price()}
		<div class="promotion-names js-promotion-names"></div>
		<div class="js-promotion-prices"></div>
		<div class="promotion-names js-coupon-names"></div>
		<div class="js-coupon-prices"></div>
		<div class="spent-points js-spent-points">
			<div>${l("CART_ITEM->TITLE_FIDELITY_POINTS_SPEND")} <b class="js-spent-points-value"></b> ${l("CART_ITEM->TITLE_FIDELITY_POINTS_LABEL")}</div>
			<div>${l("CART_ITEM->TITLE_FIDELITY_POINTS_SPEND_VALUE")}</div>
			<div class="js-spent-points-prices"></div>
		</div>
	</div>
</div>`;
