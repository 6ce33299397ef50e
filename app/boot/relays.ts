import type { Middleware } from "routeworks";
import type ShopApplication from "../ShopApplication";

/** Tells the whole app what the sign-ins and the country's settings tell whoever knows them. */
export function relayEvents(app: ShopApplication): Middleware {
	return ({ auth, firebaseAuth, countrySettings, pubsub }, next) => {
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
