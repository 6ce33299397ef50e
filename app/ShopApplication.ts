import context, { type Context } from "ambientbox";
import type { Collection, Model } from "modelbase";
import { ModalView, watchPictures } from "paneworks";
import { getCameraScanner, stopCameraScanner } from "platform/cameraScanner";
import { connectPlugins } from "platform/remotePlugins";
import type { Continuation, Middleware } from "routeworks";
import {
	initializeStorePickingGeofenceMiddleware,
	initializeStorePickingMiddleware,
} from "shelfora";
import {
	AuthController,
	type Cart,
	CartController,
	CategoriesController,
	CountrySettingsController,
	CreditCardsController,
	DevController,
	LocationsController,
	middlewares,
	type NavigateTabOptions,
	ProductsController,
	PushNotificationController,
	SettingsController,
	StoresController,
	UsersController,
	utils,
	WishlistController,
} from "vendora";
import Application from "./boot/Application";
import { announceEnvironment, announceReboot } from "./boot/announcements";
import {
	checkLanguage,
	followCountryAndLanguage,
	keepCountryAndLanguage,
	readTexts,
} from "./boot/countryAndLanguage";
import { followLinks } from "./boot/followLinks";
import { sendGatewayHeaders } from "./boot/gatewayHeaders";
import { marketingCloudMiddleware } from "./boot/marketingCloud";
import { maskCodes } from "./boot/maskCodes";
import { shareCustomer, sharedDataMiddleware } from "./boot/native";
import { oneSignalMiddleware } from "./boot/oneSignal";
import { openFirebase } from "./boot/openFirebase";
import { optionalStep } from "./boot/optionalStep";
import { adaptPlatform, followPosition, setKitOptions } from "./boot/platform";
import { recallPayment } from "./boot/recallPayment";
import { followWishlists, relayEvents, relayStores } from "./boot/relays";
import { setRequestParameters } from "./boot/setRequestParameters";
import { getSignInOptions, requestGuestToken } from "./boot/signIn";
import { switchToTestEnvironment } from "./boot/testEnvironment";
import { openVideoPlayer } from "./boot/videoPlayer";
import CountryLanguageSelectorPage from "./firstRun/CountryLanguageSelectorPage";
import OnboardingPage from "./firstRun/OnboardingPage";
import { fetchHomeContent } from "./home/homeContent";
import UniversalController from "./links/UniversalController";
import { registerRoutes } from "./routes";
import { screenshotSharerMiddleware } from "./sharing/screenshotSharer";

const SCANNER_STOP_DELAY_MS = 10;

/**
 * The shop: every step of its start in order, the steps that many routes share, and
 * what happens in the whole app when the customer signs in or out, fills the cart or
 * the wishlist, leaves and comes back. The base has its own steps around these.
 */
export default class ShopApplication extends Application {
	override onBeforeBoot(): void {
		if (utils.isUatEnv()) switchToTestEnvironment();
		sendGatewayHeaders();
		watchPictures();
		if (env.PLUGINS_URL) connectPlugins(env.PLUGINS_URL);
		this.useMeasured("BEFORE BOOT", [
			optionalStep(
				utils.FirebasePerformace.middleware({ anonymizeUrl: maskCodes }),
			),
			middlewares.nativeUtilities.initialize(),
		]);
	}

	/** The services that everything else needs. */
	override onInstallLibraries(): void {
		const { ALGOLIA_APPLICATION_ID: appId, ALGOLIA_API_KEY: apiKey } = env;
		this.useMeasured("INSTALL LIBRARIES", [
			utils.GeolocationPlugin.middleware(),
			optionalStep(followPosition),
			utils.Locator.middleware(),
			utils.Dialogs.middleware(),
			optionalStep(utils.BackButton.middleware()),
			PushNotificationController.middleware(),
			utils.Algolia.middleware({ appId, apiKey }),
			openFirebase,
			utils.FirebaseAnalytics.middleware(),
			utils.HybrisAuth.middleware(getSignInOptions(this)),
			utils.FirebaseAuth.middleware({ autoLogin: false }),
			followCountryAndLanguage,
			middlewares.setInitialCountry(),
			checkLanguage,
			requestGuestToken,
			readTexts,
		]);
	}

	/** Shared records and lists, settings of the device, and listeners that connect the features. */
	override onAfterBoot(): void {
		this.useMeasured("AFTER BOOT", [
			DevController.initialize,
			setKitOptions,
			setRequestParameters,
			SettingsController.intializeMidleware,
			keepCountryAndLanguage,
			CountrySettingsController.initializeMiddleware,
			CartController.initialize,
			initializeStorePickingMiddleware,
			relayStores(this),
			relayEvents(this),
			followLinks,
			optionalStep(adaptPlatform),
			fetchHomeContent,
			StoresController.fetchStores,
			middlewares.findCurrentStore,
			optionalStep(UsersController.fetchInterestsMiddleware),
			optionalStep(UsersController.fetchOccupationsMiddleware),
			optionalStep(CreditCardsController.initializeMiddleware),
			WishlistController.fetchWishlistMiddleware,
			followWishlists(this),
			LocationsController.fetchLocationsMiddleware,
			CategoriesController.fetchCategoriesMiddleware,
			optionalStep(oneSignalMiddleware),
			optionalStep(marketingCloudMiddleware),
			optionalStep(sharedDataMiddleware),
			optionalStep(openVideoPlayer),
			optionalStep(screenshotSharerMiddleware()),
			optionalStep(initializeStorePickingGeofenceMiddleware),
			optionalStep(recallPayment),
		]);
	}

	override onReady(): void {
		this.page.use(optionalStep(announceEnvironment));
		this.page.use(optionalStep(announceReboot));
		registerRoutes(this);
	}

	/**
	 * The tabs and everything below them become the fixed part of the stack. A dialog that is
	 * above the tabs when a route begins doesn't belong to it.
	 */
	initStackMiddleware({ tabs, viewstack }: Context, next: Continuation): void {
		const views = viewstack._stack.map(({ view }) => view);
		viewstack.initStack(views.indexOf(tabs) + 1);
		next();
	}

	/**
	 * Closes the dialogs above the tabs, so that the new page can be seen. A dialog that blocks
	 * the app stays. Before the first tab has opened nothing closes: the sign-in of a new
	 * customer may be on the screen by then.
	 */
	closeDialogsMiddleware(
		{ tabs, viewstack }: Context,
		next: Continuation,
	): void {
		const open = tabs.getActiveState()
			? viewstack._stack.slice(viewstack._length).reverse()
			: [];
		for (const { view } of open) {
			if (view instanceof ModalView) view.close();
			else viewstack.popView(view);
		}
		next();
	}

	/** Lets a route wait until the first-run screens are done. */
	onboardingMiddleware(_context: Context, next: Continuation): void {
		CountryLanguageSelectorPage.present(() => OnboardingPage.present(next));
	}

	/** If the tab is in front already, takes it back to its first page. */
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

	/** For pages that open on the tab in front. Opens the given tab only when no tab is in front. */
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

	/** When no page is open yet, the customer gets a dialog with a button to try again. */
	override onFailedRoute(): void {
		window.removeBootPlaceholder?.();
		if (context.tabs?.getActiveState()) context.pubsub.trigger("error");
		else AuthController.openServerErrorModal();
	}

	/** In a store, a strip above the tabs takes some room, and the wishlist shows what the store has. */
	onChangeLocator(): void {
		const { device, tabs } = context;
		if (!tabs) return;
		device.trigger("changeViewport", device.getViewport());
		WishlistController.releaseInStoreStocks();
		if (utils.isInStore()) WishlistController.fetchInStoreStocks();
	}

	/** Moves the guest's cart into the customer's. */
	onLogin(): void {
		const uncover = utils.cover();
		context.cart.migrateCartFromAnonymousToLoggedUser().then(uncover, uncover);
	}

	/** Removes what belongs to the customer, before somebody else uses the app. */
	onLogout(): void {
		const { cart } = context;
		const uncover = utils.cover();
		cart.leave();
		this.onCartUpdate(cart);
		cart.retrieveOrCreateRemoteCart(uncover);
		WishlistController.releaseWishlist();
		context.tabs?.clear("wishlist");
		StoresController.resetUserFavouriteStores();
		StoresController.forgetSearch();
		ProductsController.forgetPreferredSizes();
		context.pushNotificationController.deleteTag("PKConsumer");
		shareCustomer();
		const { wishlistLocal } = context.collections;
		if (wishlistLocal) this.onLocalWishlistUpdate(undefined, wishlistLocal);
		context.firebaseAnalytics.trackLogout();
	}

	/** Reads the wishlist of the account, and moves the wishes on the device into it. */
	onFirebaseLogin(): void {
		WishlistController.fetchWishlist(() => {
			const button = context.tabs?.$("#wishlist");
			button?.addClass("loading");
			context.collections.wishlistLocal?.moveToLoggedUserWishlist(() =>
				button?.removeClass("loading"),
			);
		});
	}

	/** Shows the number of wishes on their tab. */
	onWishlistUpdate(_model: Model | undefined, wishlist: Collection): void {
		this.#showBadge("wishlist", wishlist.length);
	}

	/** The wishes on the device count for a guest alone: those of a customer are in the account. */
	onLocalWishlistUpdate(model: Model | undefined, wishlist: Collection): void {
		if (context.auth.isLoggedIn()) return;
		this.onWishlistUpdate(model, wishlist);
	}

	onCartUpdate(cart: Cart): void {
		this.#showBadge("cart", cart.get("totalUnitCount"));
	}

	override onPause({ cache }: Context): void {
		cache.set("pause", true);
	}

	/** Stops the camera, unless the tab in front shows its picture. */
	override onResume({ cache, tabs }: Context): void {
		cache.set("pause", false);
		const isShown = tabs?.getActiveTabName() === "scan";
		if (!tabs || isShown || !getCameraScanner()) return;
		setTimeout(stopCameraScanner, SCANNER_STOP_DELAY_MS);
		requestAnimationFrame(() =>
			document.documentElement.classList.remove("scan-active"),
		);
	}

	/** Called when the customer taps a link in a text that editors wrote. */
	onUniversalLinkOpen(path: string, queryString?: string): void {
		UniversalController.openUniversalLink({ path, queryString });
	}

	/** New customers see no numbers before the first-run screens are done. */
	#showBadge(tab: string, count: number | undefined): void {
		if (!utils.hasBeenStarted()) return;
		context.tabs?.updateTabButton(tab, { badge: count || false });
	}
}
