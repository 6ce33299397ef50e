import ComponentsController from "../controllers/ComponentsController";
import type { Feature } from "../Feature";
import type ShopApplication from "../ShopApplication";
import { tabsMiddleware } from "../tabs";

const TABS = ["home", "scan", "wishlist", "cart", "menu"];

/** The fixed parts of the screen, which the first route builds, and the tabs' paths. */
export default (app: ShopApplication): Feature => {
	const openTab = (tab: string) => [
		app.clearTab(tab),
		app.navigateTab(tab),
		app.removeBootPlaceholder(),
	];
	const places = [2, 5, 6, 7, 8];
	const tabs = TABS.map((tab, index) => [
		places[index],
		[tab, ...openTab(tab)],
	]);
	return {
		prefix: {
			2: app.onboardingMiddleware,
			3: ComponentsController.initializeStaticViewMiddleware,
			5: tabsMiddleware,
			6: app.initStackMiddleware,
		},
		routes: {
			1: ["", app.navigate("home", { trigger: true })],
			...Object.fromEntries(tabs),
		},
	};
};
