import { currentCountryIsItaly } from "../../../core/country/countries";
import type FidelityPointsView from "../../../loyalty/views/FidelityPointsView";
import type ProductPage from "../ProductPage";

/** The points that the price earns, at home, and a promotion, which shows itself while there is one. */
export function showLoyalty(page: ProductPage): void {
	if (!page.getSubView("promoBox"))
		page.createSubView("promoBox", "PromoBoxView", undefined, ".js-promo-box");
	const isShown = currentCountryIsItaly();
	const place = ".js-fidelity-points";
	page.$(place).toggleClass("hide", !isShown);
	if (!isShown) return;
	const name = "fidelityPointsView";
	const { price } = page.model;
	const points = page.getSubView<FidelityPointsView>(name);
	if (!points) page.createSubView(name, "FidelityPointsView", { price }, place);
	else if (points.price !== price) points.setPrice(price);
}
