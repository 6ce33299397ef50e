import {
	isSalesPeriod,
	isSalesPricePeriod,
} from "../../../core/country/countryRecord";
import { l } from "../../../core/country/localizations";
import type Product from "../../Product";
import type ProductPage from "../ProductPage";

type Badge = "sale" | "special-price" | "lookbook" | "new-arrival";

const BADGES: Badge[] = ["sale", "special-price", "lookbook", "new-arrival"];

/** Shows the one badge that says most about the product, if any. */
export function showBadge(page: ProductPage): void {
	const { model } = page;
	const percentage = model.price?.get("salePercentageValue");
	const shown = chooseBadge(model, percentage);
	for (const badge of BADGES)
		page.$(`.js-${badge}`).toggleClass("hide", badge !== shown);
	const discount = `-${percentage}%`;
	if (shown === "sale")
		page.$(".js-sale").text(l("PRODUCTS->SALES", { discount }));
}

function chooseBadge(
	product: Product,
	percentage: string | undefined,
): Badge | undefined {
	if (isSalesPeriod() && product.isOnSale())
		return percentage ? "sale" : undefined;
	const isReducedAnyway = isSalesPricePeriod() && product.isOnSale();
	if (product.isSpecialPrice() && !isReducedAnyway) return "special-price";
	if (product.isLookbook()) return "lookbook";
	return product.isNewArrival() ? "new-arrival" : undefined;
}
