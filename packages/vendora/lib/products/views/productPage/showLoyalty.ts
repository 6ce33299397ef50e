import { getClass } from "classbin";
import { currentCountryIsItaly } from "../../../core/country/countries";
import type ProductPage from "../ProductPage";

/** The points that the price earns, at home, and a promotion, which shows itself while there is one. */
export function showLoyalty(page: ProductPage): void {
	const PromoBoxView = getClass("PromoBoxView");
	if (PromoBoxView && !page.getSubView("promoBox"))
		page.showSubView("promoBox", new PromoBoxView(), ".js-promo-box");
	const FidelityPointsView = getClass("FidelityPointsView");
	const isShown = FidelityPointsView && currentCountryIsItaly();
	page.$(".js-fidelity-points").toggleClass("hide", !isShown);
	if (!isShown || page.getSubView("fidelityPointsView")) return;
	const { price } = page.model;
	const points = new FidelityPointsView({ state: page.getState(), price });
	page.showSubView("fidelityPointsView", points, ".js-fidelity-points");
}
