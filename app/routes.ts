/*
 * Maps paths of the app to chains of steps, in which a step hands on by calling `next` and ends
 * the chain by not doing so. Common steps prepare the app; then a route's own steps choose the
 * tab, wait for its pages, ask for a sign-in where needed and open the page. The order of the
 * steps and of the registrations matters.
 */
import type { Middleware } from "routeworks";
import { StorePickingController, storePickingsUrls } from "shelfora";
import {
	AuthController,
	BannersController,
	CartController,
	ContactUsController,
	FidelityCardController,
	GiftCardController,
	OrdersController,
	ProductsController,
	StoresController,
	UsersController,
	utils,
} from "vendora";
import { openWaitingPath } from "./boot/openWaitingPath";
import { optionalStep } from "./boot/optionalStep";
import { fetchPages, preloadPages, waitForRoutePages } from "./boot/pages";
import UniversalController from "./links/UniversalController";
import ComponentsController from "./loading/ComponentsController";
import type ShopApplication from "./ShopApplication";
import { tabsMiddleware } from "./tabs";

/** For what only Italy has. Elsewhere a link to it leads home, as an unknown path does at the start. */
const onlyInItaly: Middleware = ({ page }, next) => {
	// Elsewhere `next` isn't called, so the later steps of the link don't run; the home route then
	// removes the boot placeholder.
	if (utils.currentCountryIsItaly()) next();
	else page.navigate("home", { trigger: true });
};

/** Pages for everybody, which open on the tab in front. */
const pages: Record<string, Middleware | Middleware[]> = {
	"categories/:categoryId": ProductsController.openCategoriesPageMiddleware,
	fidelitycard: [
		onlyInItaly,
		FidelityCardController.openFidelityCardMiddleware,
	],
	"forgotten-password": UsersController.openPasswordForgottenModalMiddleware,
	"giftcard/buy": [onlyInItaly, GiftCardController.openGiftCardBuyMiddleware],
	"giftcard/check": [
		onlyInItaly,
		GiftCardController.openGiftCardCheckMiddleware,
	],
	login: UsersController.openLoginModalMiddleware,
	"pages/*path": BannersController.openBannersPageMiddleware,
	"products/:productCode": ProductsController.openProductPageMiddleware,
	"products/:productCode/:action": ProductsController.openProductPageMiddleware,
	register: UsersController.openRegisterModalMiddleware,
	"search/*query": ProductsController.openSearchProductsPageMiddleware,
	"store-locator": StoresController.openStoreLocatorMiddleware,
	"store/:storeId": StoresController.openStoreLocatorMiddleware,
};

/** The customer's own pages. A guest is asked to sign in first. */
const ownPages: Record<string, Middleware> = {
	"my-account": UsersController.openProfileMiddleware,
	"orders/:orderCode": OrdersController.openOrderPageMiddleware,
};

/** Registers the steps that every route runs first, and then every path. Of two paths that match, the later one counts. */
export function registerRoutes(app: ShopApplication): void {
	const { page } = app;
	const ready = app.measurePerformanceMiddleware("READY");
	// These run again on later routes, so each step must bear repetition. `openWaitingPath` stands
	// behind the connection and cart steps, so a link kept during the start opens only once they
	// have handed on.
	const always: Middleware[] = [
		ready,
		app.onboardingMiddleware,
		ComponentsController.initializeStaticViewMiddleware,
		StorePickingController.initializeWidgetMonitorMiddleware,
		tabsMiddleware,
		app.initStackMiddleware,
		app.closeDialogsMiddleware,
		AuthController.checkConnectionMiddleware,
		AuthController.checkFirebaseConnectionMiddleware,
		CartController.fetchCartMiddleware,
		optionalStep(ContactUsController.fetchReasonsMiddleware),
		openWaitingPath,
		ready,
	];
	// Stays first: as the later match counts, "*" further down would take over the paths above it.
	page.url("*", ...always);

	const showTab = (tab: string): Middleware[] => [
		app.clearTab(tab),
		app.navigateTab(tab),
		app.removeBootPlaceholder(),
	];
	const showPage = (step: Middleware | Middleware[]) => [
		app.navigateTabWhenRequired(env.SHOPPING_ROUTE),
		waitForRoutePages,
		step,
		app.removeBootPlaceholder(),
	];
	// The placeholder goes before the sign-in here, because a guest has to see what asks for it.
	const showOwnPage = (step: Middleware): Middleware[] => [
		app.navigateTabWhenRequired(env.SHOPPING_ROUTE),
		app.removeBootPlaceholder(),
		waitForRoutePages,
		AuthController.signInMiddleware,
		step,
	];
	page.url("", app.navigate("home", { trigger: true }));
	// `fetchPages` comes last, so that it delays neither the tab nor the removal of the
	// placeholder.
	page.url("home", ...showTab("home"), fetchPages);
	page.url(env.SHOPPING_ROUTE, ...showTab(env.SHOPPING_ROUTE), fetchPages);
	// The country is checked first, so that elsewhere the scan tab is neither cleared nor shown.
	page.url("scan", onlyInItaly, ...showTab("scan"));
	page.url("wishlist", ...showTab("wishlist"));
	page.url("cart", ...showTab("cart"));
	page.url("menu", ...showTab("menu"));

	for (const [url, step] of Object.entries(pages)) {
		// This route lists the common steps itself instead of having them added, which lets
		// `preloadPages` run ahead of them.
		const route = { url, concatMiddleware: false };
		page.url(route, preloadPages, ...always, ...showPage(step));
	}
	for (const [url, step] of Object.entries(ownPages))
		page.url(url, ...showOwnPage(step));

	const showOrders = [
		app.navigateTab("menu", { clear: true }),
		app.removeBootPlaceholder(),
		waitForRoutePages,
		AuthController.signInMiddleware,
		// Reads the customer's record if it is missing: the next steps need it.
		UsersController.openProfileMiddleware,
		OrdersController.fetchOrdersMiddleware,
		OrdersController.openOrdersPageMiddleware,
	];
	page.url("my-account/orders", ...showOrders);
	// Opens the list of orders first and then the one order, whereas "orders/:orderCode" opens the
	// order without the list.
	page.url(
		"my-account/orders/:orderCode",
		...showOrders,
		OrdersController.openOrderPageMiddleware,
	);
	// `handleOpenURL` turns a shop address with the path "/saldi/" into "universal/saldi", so
	// links to the web site depend on this route.
	page.url(
		"universal/*path",
		UniversalController.openUniversalLinkMiddleware,
		app.removeBootPlaceholder(),
	);
	// Comes last, so its paths win over equal ones above.
	storePickingsUrls(app);
}
