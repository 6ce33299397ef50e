import context, { type Context } from "ambientbox";
import type { Collection, Model } from "modelbase";
import { hasCameraScanner, stopCameraScanner } from "platform/cameraScanner";
import type { Continuation, Middleware } from "routeworks";
import { utils } from "vendora";
import { createFeatures, type Feature, routesOf, stepsOf } from "./Feature";
import { shareCustomer } from "./features/native";
import Application from "./utils/Application";
import type ApplicationPage from "./utils/ApplicationPage";
import { sendGatewayHeaders } from "./utils/gatewayHeaders";
import { switchToTestEnvironment } from "./utils/testEnvironment";
import type { NavigateTabOptions } from "./views/components/TabView";
import CountryLanguageSelectorPage from "./views/countryLanguageSelector/CountryLanguageSelectorPage";
import OnboardingPage from "./views/pages/OnboardingPage";

type BootPhase = "beforeBoot" | "installLibraries" | "afterBoot";

const SCANNER_STOP_DELAY_MS = 10;

/**
 * The shop. Its boot phases and its routes are made of what the features add to them;
 * here are the steps that many routes share, and what happens in the whole app when
 * the customer signs in or out, fills the cart or the wishlist, leaves and comes back.
 */
export default class ShopApplication extends Application {
	/** Needed while the base class boots, before the fields of this one exist. */
	declare features: Feature[];

	override onBeforeBoot(): void {
		if (utils.isUatEnv()) switchToTestEnvironment();
		sendGatewayHeaders();
		this.features = createFeatures(this);
		this.usePhase("BEFORE BOOT", "beforeBoot");
	}

	override onInstallLibraries(): void {
		this.usePhase("INSTALL LIBRARIES", "installLibraries");
	}

	override onAfterBoot(): void {
		this.usePhase("AFTER BOOT", "afterBoot");
	}

	override onReady(_context: Context, page: ApplicationPage): void {
		for (const step of stepsOf(this.features, "ready")) page.use(step);
		const mark = this.measurePerformanceMiddleware("READY");
		page.url("*", mark, ...stepsOf(this.features, "prefix"), mark);
		for (const route of routesOf(this.features)) page.url(...route);
	}

	/**
	 * The fixed views, of which the tabs came last, stay beneath all that comes and goes.
	 * A dialog may lie above them when a route begins.
	 */
	initStackMiddleware({ tabs, viewstack }: Context, next: Continuation): void {
		const views = viewstack._stack.map(({ view }) => view);
		viewstack.initStack(views.indexOf(tabs) + 1);
		next();
	}

	/** The first-run screens hold every route until they are done. */
	onboardingMiddleware(_context: Context, next: Continuation): void {
		const page = utils.getCountryLanguageInitialized()
			? OnboardingPage
			: CountryLanguageSelectorPage;
		page.present(next);
	}

	/** Cuts the tab back to its first page when it was in front already. */
	clearTab(tab: string): Middleware {
		return ({ tabs }, next) => {
			if (tabs._prevTab === tabs._activeTab) tabs.clear(tab);
			next();
		};
	}

	navigateTab(tab: string, options?: NavigateTabOptions): Middleware {
		return ({ tabs }, next) => {
			tabs.navigate(tab, options);
			next();
		};
	}

	/** For pages that open on whatever tab is in front. */
	navigateTabWhenRequired(
		tab: string,
		options?: NavigateTabOptions,
	): Middleware {
		return ({ tabs }, next) => {
			if (!tabs.getActiveState()) tabs.navigate(tab, options);
			next();
		};
	}

	removeBootPlaceholder(): Middleware {
		return (_context, next) => {
			window.removeBootPlaceholder?.();
			next();
		};
	}

	onLogin(): void {
		shareCustomer();
	}

	onLogout(): void {
		context.tabs?.clear("wishlist");
		shareCustomer();
	}

	/** The number of wishes shows on their tab once the customer knows the app. */
	onWishlistUpdate(_model: Model | undefined, wishlist: Collection): void {
		this.#showBadge("wishlist", wishlist.length);
	}

	/** Signed in, the customer's account has the wishes; what is on the device follows. */
	onLocalWishlistUpdate(model: Model | undefined, wishlist: Collection): void {
		if (context.auth.isLoggedIn() && wishlist.length === 0) return;
		this.onWishlistUpdate(model, wishlist);
	}

	onCartUpdate(cart: { totalUnitCount?: number }): void {
		this.#showBadge("cart", cart.totalUnitCount);
	}

	override onPause({ cache }: Context): void {
		cache.set("pause", true);
	}

	/** The camera goes on only for the tab that shows its picture. */
	override onResume({ cache, tabs }: Context): void {
		cache.set("pause", false);
		const isShown = tabs?.getActiveTabName() === "scan";
		if (!tabs || isShown || !hasCameraScanner()) return;
		setTimeout(stopCameraScanner, SCANNER_STOP_DELAY_MS);
		requestAnimationFrame(() =>
			document.documentElement.classList.remove("scan-active"),
		);
	}

	#showBadge(tab: string, count: number | undefined): void {
		if (!utils.hasBeenStarted()) return;
		context.tabs?.updateTabButton(tab, { badge: count || false });
	}

	/** No private member: those don't exist yet while the base class boots. */
	protected usePhase(name: string, phase: BootPhase): void {
		const mark = this.measurePerformanceMiddleware(name);
		const steps = stepsOf(this.features, phase);
		for (const step of [mark, ...steps, mark]) this.page.use(step);
	}
}
