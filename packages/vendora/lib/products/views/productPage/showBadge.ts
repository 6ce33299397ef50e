import { l } from "../../../core/country/localizations";
import { BADGES, findBadge } from "../badges";
import type ProductPage from "../ProductPage";

/** Shows the one badge that says most about the product; that of the sales once the price tells how much. */
export function showBadge(page: ProductPage): void {
	const { model } = page;
	const badge = findBadge(model);
	const percentage = model.price?.get("salePercentageValue");
	const shown = badge === "sale" && !percentage ? undefined : badge;
	for (const name of BADGES)
		page.$(`.js-${name}`).toggleClass("hide", name !== shown);
	const discount = `-${percentage}%`;
	if (shown === "sale")
		page.$(".js-sale").text(l("PRODUCTS->SALES", { discount }));
}
