import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import { whose } from "../../core/views/whose";

interface Card {
	/** By which its parts are told from those of other cards. */
	id: string;
	showWishlistButton?: boolean;
}

const heart = (id: string) => html`
<button type="button" class="button-wishlist js-button-wishlist" ${whose(id, "wish", l("PRODUCTS->ADD_TO_WISHLIST_BUTTON"))}>
	<i class="icon-wishlist"></i><i class="icon-wishlist-full"></i>
</button>`;

/** The texts are a button, which reaches over the picture; the heart lies above it. */
export default ({ id, showWishlistButton = false }: Card) => html`
<div class="picture">
	<span class="badge new-arrival hide">${l("PRODUCTS->NEW_ARRIVALS")}</span>
	<span class="badge sale hide"></span>
	<span class="badge special-price hide">${l("PRODUCTS->SPECIAL_PRICE")}</span>
	<span class="badge lookbook hide">${l("PRODUCTS->LOOKBOOK")}</span>
	<span class="colors"></span>
</div>
<button type="button" class="details row-button">
	<span class="badge best-seller hide">${l("PRODUCTS->BEST_SELLER")}</span>
	<span class="summary few-lines" id="${id}"></span>
	<span class="prices">
		<span class="full-price"></span>
		<span class="selling-price none"></span>
	</span>
</button>
${showWishlistButton && heart(id)}`;
