import type { Context } from "ambientbox";
import { type Classes, getClass } from "classbin";
import type { Continuation } from "routeworks";
import { utils } from "vendora";
import { l } from "./localizations";
import type { AppTab } from "./views/components/AppTab";
import TabView from "./views/components/TabView";
import BrandPage from "./views/pages/BrandPage";

declare module "ambientbox" {
	interface Context {
		/** The main screen, which the first route puts in place after the first-run screens. */
		tabs: TabView;
	}
}

type Action = NonNullable<AppTab["action"]>;

/** The route step that puts the tabs in place, once a run; none is in front yet. */
export function tabsMiddleware(context: Context, next: Continuation): void {
	if (!context.tabs) {
		context.tabs = new TabView({
			navigation: false,
			tabs: createTabs(context),
		});
		context.viewstack.pushView(context.tabs, { animated: false });
	}
	next();
}

function createTabs(context: Context): AppTab[] {
	return [
		{
			route: "home",
			action: openWith("PagesController", "openHomeMiddleware"),
			label: l("TABBAR->HOME"),
			icon: "icon-home-calvory",
			analyticName: "homepage",
		},
		{
			route: "wishlist",
			action: openWith("WishlistController", "openWishlistMiddleware"),
			label: l("TABBAR->WISHLIST"),
			icon: "icon-wishlist",
			analyticName: "wishlist",
		},
		{
			route: "scan",
			action: openWith("StorePickingController", "openScannerMiddleware"),
			label: l(isInStore(context) ? "TABBAR->SCAN" : "TABBAR->STORE"),
			icon: "icon-out-store",
			visible: utils.getRegionCode() === "it",
			analyticName: () =>
				isInStore(context) ? "scan_product" : "instore_tutorial",
		},
		{
			route: "cart",
			action: openWith("CartController", "openCartMiddleware"),
			label: l("TABBAR->CART"),
			icon: "icon-cart",
			analyticName: "cart",
		},
		{
			route: "menu",
			action: openWith("PagesController", "openMenuPageMiddleware"),
			label: l("TABBAR->MENU"),
			icon: "icon-menu-plus",
			analyticName: "menu",
		},
	];
}

/**
 * Leaves the first page of a tab to the controller of its feature. Until one with that
 * name and step is registered, the brand's mark stands there.
 */
function openWith(controller: string, step: string): Action {
	return (context, options, done) => {
		const registered: unknown = getClass(controller as keyof Classes);
		const steps = registered as Partial<Record<string, Action>> | undefined;
		const open = steps?.[step] ?? openBrandPage;
		open.call(steps, context, options, done);
	};
}

const openBrandPage: Action = ({ tabs }, options, done) => {
	const state = options.state ?? tabs.getActiveState();
	const page = new BrandPage({ state, animated: false, swipeBack: false });
	state?.get("viewstack")?.pushView(page);
	done();
};

/** The detector of stores isn't there from the start. */
function isInStore(context: Context & { locator?: { isInStore(): boolean } }) {
	return context.locator?.isInStore() === true;
}
