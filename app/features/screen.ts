/*
 * Gives the steps that set up the screen, and a route for each tab. The empty path leads on to the
 * home tab.
 */
import ComponentsController from "../controllers/ComponentsController";
import type { Feature, Route } from "../Feature";
import type ShopApplication from "../ShopApplication";
import { tabsMiddleware } from "../tabs";

/** The fixed parts of the screen, which the first route builds, and the tabs' paths. */
export default (app: ShopApplication): Feature => {
	// The first entry is the path, which is also the tab's name; the steps for that tab follow it.
	const openTab = (tab: string): Route => [
		tab,
		app.clearTab(tab),
		app.navigateTab(tab),
		app.removeBootPlaceholder(),
	];
	return {
		prefix: {
			2: app.onboardingMiddleware,
			3: ComponentsController.initializeStaticViewMiddleware,
			5: tabsMiddleware,
			6: app.initStackMiddleware,
		},
		routes: {
			1: ["", app.navigate("home", { trigger: true })],
			2: openTab("home"),
			4: openTab(env.SHOPPING_ROUTE),
			5: openTab("scan"),
			6: openTab("wishlist"),
			7: openTab("cart"),
			8: openTab("menu"),
		},
	};
};
