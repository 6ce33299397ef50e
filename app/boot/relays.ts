import { debounceTrailing } from "paneworks";
import type { Middleware } from "routeworks";
import { type AnalyticsEvent, StoresController } from "vendora";
import { l } from "../localizations";
import type ShopApplication from "../ShopApplication";
import { shareCustomer } from "./native";

/** Changes within this time update a badge only once. */
const BADGE_WAIT_MS = 200;
/** Near a door, a customer can seem to go in and out again. */
const STORE_WAIT_MS = 250;

/** After this time, the tabs that show the badges are there. */
const FIRST_BADGE_MS = 300;

/** Passes the events of the sign-ins and of the country's settings on to the whole app. */
export function relayEvents(app: ShopApplication): Middleware {
	return (context, next) => {
		const { algolia, auth, cart, countrySettings, pubsub } = context;
		const { firebaseAnalytics, firebaseAuth } = context;
		cart.on(
			"change:totalUnitCount",
			debounceTrailing(() => app.onCartUpdate(cart), BADGE_WAIT_MS),
		);
		for (const name of ["fetched", "login", "logout", "refresh"]) {
			auth.on(name, (...args) => pubsub.trigger(`auth:${name}`, ...args));
		}
		for (const name of ["login", "logout"]) {
			firebaseAuth.on(name, () => pubsub.trigger(`firebaseAuth:${name}`));
		}
		countrySettings.on("change:sales", () => {
			pubsub.trigger("change:sales", countrySettings.get("sales"));
			// The prices in the cart change with the sales.
			if (cart.fetched) cart.reload({ network: "cart" });
		});
		pubsub.on("auth:fetched", StoresController.setUserFavouriteStores);
		pubsub.on("auth:fetched", shareCustomer);
		pubsub.on("auth:login", () => app.onLogin());
		pubsub.on("auth:logout", () => app.onLogout());
		pubsub.on("firebaseAuth:login", () => app.onFirebaseLogin());
		pubsub.on("open", (path) => app.onUniversalLinkOpen(path));
		pubsub.on("analytics", (...event: AnalyticsEvent) => {
			const [key, data, extra] = event;
			firebaseAnalytics.track(...event);
			algolia.trackAnalytics(key, data, extra);
		});
		next();
	};
}

/** Keeps the number of wishes at their tab: those of the account, or for a guest those on the device. */
export function followWishlists(app: ShopApplication): Middleware {
	return ({ collections: { wishlist, wishlistLocal }, pubsub }, next) => {
		next();
		if (!wishlist || !wishlistLocal) return;
		const count = () => app.onWishlistUpdate(undefined, wishlist);
		const countLocal = () =>
			app.onLocalWishlistUpdate(undefined, wishlistLocal);
		wishlist.on("add remove", debounceTrailing(count, BADGE_WAIT_MS));
		wishlistLocal.on("add remove", debounceTrailing(countLocal, BADGE_WAIT_MS));
		const countBoth = () => {
			count();
			countLocal();
		};
		setTimeout(countBoth, FIRST_BADGE_MS);
		// The account's list can be empty, and then raises no event of its own.
		pubsub.on("auth:login", count);
	};
}

/** Tells the whole app when the customer has entered or left a store. */
export function relayStores(app: ShopApplication): Middleware {
	return (context, next) => {
		const { cart, locator, pubsub } = context;
		const changeLater = debounceTrailing(
			() => app.onChangeLocator(),
			STORE_WAIT_MS,
		);
		locator.on("in:locator out:locator", () => {
			const label = l(locator.isInStore() ? "TABBAR->SCAN" : "TABBAR->STORE");
			context.tabs?.updateTabButton("scan", { label });
			if (context.tabs?.getActiveTabName() === "cart")
				cart.reload({ network: "cart" });
			changeLater();
		});
		for (const name of ["in:locator", "out:locator"])
			locator.on(name, (storeId) => pubsub.trigger(name, storeId));
		next();
	};
}
