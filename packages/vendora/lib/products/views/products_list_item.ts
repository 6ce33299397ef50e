import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { labelRowButton } from "../../core/views/labelRowButton";

interface Card {
	/** Unique in the document: screen readers find the name of a button by it. */
	id: string;
	showWishlistButton?: boolean;
}

const heart = (id: string) => html`
<button type="button" class="button-wishlist js-button-wishlist" ${labelRowButton(id, "wish", l("PRODUCTS->ADD_TO_WISHLIST_BUTTON"))}>
	<i class="icon-wishlist"></i><i class="icon-wishlist-full"></i>
</button>`;

/** The texts are a button that covers the picture, too. The heart lies above it. */
export default ({ id, showWishlistButton = false }: Card) => html`
<div class="picture js-picture">
	<span class="badge new-arrival js-new-arrival" hidden>${l("PRODUCTS->NEW_ARRIVALS")}</span>
	<span class="badge sale js-sale" hidden></span>
	<span class="badge special-price js-special-price" hidden>${l("PRODUCTS->SPECIAL_PRICE")}</span>
	<span class="badge lookbook js-lookbook" hidden>${l("PRODUCTS->LOOKBOOK")}</span>
	<span class="colors js-colors"></span>
</div>
<button type="button" class="details row-button js-details">
	<span class="badge best-seller js-best-seller" hidden>${l("PRODUCTS->BEST_SELLER")}</span>
	<span class="summary few-lines js-summary" id="${id}"></span>
	<span class="prices js-prices">
		<span class="full-price js-full-price"></span>
		<span class="selling-price js-selling-price" hidden></span>
	</span>
	<span class="for-screen-readers js-color-name"></span>
</button>
${showWishlistButton && heart(id)}`;
