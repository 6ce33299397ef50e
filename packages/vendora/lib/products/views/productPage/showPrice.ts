/*
 * Works out which of three states a price is in (plain, on sale or specially reduced), then writes
 * its texts and sets its marks on the given parts.
 */
import { isSalesPricePeriod } from "../../../core/country/countryRecord";
import type ViewParts from "../../../core/views/ViewParts";
import type { Card } from "../../openProduct";

/**
 * Shows the price to pay. When the product is reduced, the full price is shown crossed out
 * before it.
 */
export function showPrice(
	parts: ViewParts,
	product: Pick<Card, "price" | "isOnSale" | "isSpecialPrice">,
): void {
	const { price } = product;
	const isReduced = price?.isDiscountedPrice() === true;
	const isSale = isReduced && isSalesPricePeriod() && product.isOnSale();
	// The sale comes first: a reduced product that is both on sale and specially priced gets only
	// the sale colour during the sales period.
	const isSpecial = isReduced && !isSale && product.isSpecialPrice();
	// A missing price or an amount of 0 stops at `&&`, so it ends as no text instead of a
	// formatted zero.
	const full = price?.getOriginalPrice() && price.getFormattedOriginalPrice();
	const paid = price?.getSellingPrice() && price.getFormattedSellingPrice();
	parts.mark("prices", "reduced", isReduced);
	parts.writeIfAny("full-price", isReduced && full ? full : null);
	parts.write("selling-price", paid || "");
	parts.mark("selling-price", "color-sale-price", isSale);
	parts.mark("selling-price", "color-special-price", isSpecial);
}
