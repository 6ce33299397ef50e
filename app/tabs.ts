import type { Context } from "ambientbox";
import type { Continuation } from "routeworks";
import { utils as storeUtils } from "shelfora";
import { type AppTab, TabView } from "vendora";
import { findStep } from "./boot/findStep";
import { waitForPages } from "./boot/pages";
import BrandPage from "./home/BrandPage";
import PagesController from "./home/PagesController";
import { l } from "./localizations";

type Action = NonNullable<AppTab["action"]>;

/** A step of every route. The first one adds the tabs, none of which is in front yet. */
export function tabsMiddleware(context: Context, next: Continuation): void {
	if (!context.tabs) {
		context.waitForPages = waitForPages;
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
			action: PagesController.openHomeMiddleware,
			label: l("TABBAR->HOME"),
			icon: "icon-home-calvory",
			analyticName: "homepage",
		},
		{
			route: "wishlist",
			action: openFeature(
				"WishlistController",
				"openWishlistMiddleware",
				"WishlistPage",
			),
			label: l("TABBAR->WISHLIST"),
			icon: "icon-wishlist",
			analyticName: "wishlist",
		},
		{
			route: "scan",
			action: openFeature(
				"StorePickingController",
				"openScannerMiddleware",
				"ScannerPage",
			),
			label: l(isInStore(context) ? "TABBAR->SCAN" : "TABBAR->STORE"),
			icon: "icon-out-store",
			visible: storeUtils.hasScanTab(),
			analyticName: () =>
				isInStore(context) ? "scan_product" : "instore_tutorial",
		},
		{
			route: "cart",
			action: openFeature("CartController", "openCartMiddleware", "CartPage"),
			label: l("TABBAR->CART"),
			icon: "icon-cart",
			analyticName: "cart",
		},
		{
			route: "menu",
			action: openLater(PagesController.openMenuPageMiddleware),
			label: l("TABBAR->MENU"),
			icon: "icon-menu-plus",
			analyticName: "menu",
		},
	];
}

/**
 * Lets the controller of a feature open the first page of its tab. While the controller, its
 * step or the page isn't registered, the tab shows the brand's logo.
 */
function openFeature(...names: Parameters<typeof findStep>): Action {
	return openLater((context, options, done) => {
		const open = findStep(...names) ?? openBrandPage;
		open(context, options, done);
	});
}

/** Waits for the pages of all features. Opens one page, even if the tab was tapped twice meanwhile. */
function openLater(open: Action): Action {
	return (context, options, done) =>
		waitForPages(context, () => {
			const isFilled = options.state?.get("viewstack")?.size();
			if (isFilled) done();
			else open(context, options, done);
		});
}

const openBrandPage: Action = ({ tabs }, options, done) => {
	const state = options.state ?? tabs.getActiveState();
	const page = new BrandPage({ state, animated: false, swipeBack: false });
	state?.get("viewstack")?.pushView(page);
	done();
};

function isInStore({ locator }: Context): boolean {
	return locator?.isInStore() === true;
}
