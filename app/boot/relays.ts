import { debounceTrailing } from "paneworks";
import type { Middleware } from "routeworks";
import type ShopApplication from "../ShopApplication";

/** Many changes at once are one for a badge. */
const BADGE_WAIT_MS = 200;

/** Tells the whole app what the sign-ins and the country's settings tell whoever knows them. */
export function relayEvents(app: ShopApplication): Middleware {
	return ({ auth, cart, firebaseAuth, countrySettings, pubsub }, next) => {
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
		countrySettings.on("change:sales", () =>
			pubsub.trigger("change:sales", countrySettings.get("sales")),
		);
		pubsub.on("auth:login", () => app.onLogin());
		pubsub.on("auth:logout", () => app.onLogout());
		next();
	};
}
