import { html, type Markup } from "paneworks";
import type Price from "../../../products/Price";
import type PromoDiscount from "../../../products/PromoDiscount";
import type PromoDiscounts from "../../../products/PromoDiscounts";

/** The names of the promotions, each in its colour. */
export function promotionNames(promotions: PromoDiscounts): Markup {
	return html`${promotions.map(({ attributes: { title, colorCode } }) =>
		coloredName(title, colorCode),
	)}`;
}

/** The price of the line with each promotion, one below the other. */
export function promotionPrices(promotions: PromoDiscounts): Markup {
	return html`${promotions.map((promotion: PromoDiscount) =>
		reducedPrice(promotion.price, promotion.get("colorCode")),
	)}`;
}

export function coloredName(name = "", color = ""): Markup {
	return html`<div data-color="${color}">${name}</div>`;
}

export function reducedPrice(price: Price, color = ""): Markup {
	return html`
<div class="prices discounted">
	<span class="full-price">${price.getFormattedOriginalPrice()}</span>
	<span class="selling-price" data-color="${color}">${price.getFormattedSellingPrice()}</span>
</div>`;
}
