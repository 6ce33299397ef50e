import { html } from "paneworks";
import { l } from "../../core/country/localizations";

const heart = () => html`
<button type="button" class="button-wishlist js-button-wishlist" aria-label="${l("PRODUCTS->ADD_TO_WISHLIST_BUTTON")}">
	<i class="icon-wishlist"></i><i class="icon-wishlist-full"></i>
</button>`;

export default ({ showWishlistButton = false }) => html`
<div class="picture">
	${showWishlistButton && heart()}
	<span class="badge new-arrival hide">${l("PRODUCTS->NEW_ARRIVALS")}</span>
	<span class="badge sale hide"></span>
	<span class="badge special-price hide">${l("PRODUCTS->SPECIAL_PRICE")}</span>
	<span class="badge lookbook hide">${l("PRODUCTS->LOOKBOOK")}</span>
	<span class="colors"></span>
</div>
<div class="details">
	<span class="badge best-seller hide">${l("PRODUCTS->BEST_SELLER")}</span>
	<div class="summary"></div>
	<div class="prices">
		<span class="full-price"></span>
		<span class="selling-price none"></span>
	</div>
</div>`;
