import { currentCountryIsItaly } from "../../../core/country/countries";
import type FidelityPointsView from "../../../loyalty/views/FidelityPointsView";
import type ProductPage from "../ProductPage";

/**
 * Shows in Italy how many points the price earns. The promotion of the loyalty programme
 * shows and hides itself.
 */
export function showLoyalty(page: ProductPage): void {
	if (!page.getSubView("promoBox"))
		page.createSubView("promoBox", "PromoBoxView", undefined, ".js-promo-box");
	const isShown = currentCountryIsItaly();
	page.parts.show("fidelity-points", isShown);
	if (!isShown) return;
	const name = "fidelityPointsView";
	const place = ".js-fidelity-points";
	const { price } = page.model;
	const points = page.getSubView<FidelityPointsView>(name);
	if (!points) page.createSubView(name, "FidelityPointsView", { price }, place);
	else if (points.price !== price) points.setPrice(price);
}
