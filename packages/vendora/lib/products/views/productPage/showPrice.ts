import type { BaseView } from "paneworks";
import { isSalesPricePeriod } from "../../../core/country/countryRecord";
import type Product from "../../Product";

/** The price to pay, and before it, struck, the full one of a reduced product. */
export function showPrice(page: BaseView & { model: Product }): void {
	const { model } = page;
	const { price } = model;
	const isReduced = price?.isDiscountedPrice() === true;
	const isSale = isReduced && isSalesPricePeriod() && model.isOnSale();
	page.$(".js-prices").toggleClass("reduced", isReduced);
	page
		.$(".js-full-price")
		.text(
			isReduced && price.getOriginalPrice()
				? price.getFormattedOriginalPrice()
				: "",
		)
		.toggleClass("hide", !isReduced);
	page
		.$(".js-selling-price")
		.text(price?.getSellingPrice() ? price.getFormattedSellingPrice() : "")
		.toggleClass("color-sale-price", isSale)
		.toggleClass(
			"color-special-price",
			isReduced && !isSale && model.isSpecialPrice(),
		);
}
