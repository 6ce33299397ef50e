/*
 * Sets up the sign-ins to the shop and to Firebase, and passes their events on. The shop's sign-in
 * gets its addresses and a way to read the customer's account; the relay then repeats the events
 * on the shared channel, where the app itself listens too.
 */
import { getClass } from "classbin";
import type { Middleware } from "routeworks";
import { utils } from "vendora";
import type { Feature } from "../Feature";
import type ShopApplication from "../ShopApplication";

type FetchUser = Parameters<typeof utils.HybrisAuth.middleware>[0]["fetchUser"];

declare module "classbin" {
	// Optional, so the compiler demands a check for the time before the class is registered.
	interface Classes {
		/** Keeps the customer's account, once the app has its screens. */
		UsersController?: { fetchUser: FetchUser };
	}
}

const fetchUser: FetchUser = (context, userId, done) => {
	// Looked up at each call, so a class that is registered after the sign-in was set up is still
	// found.
	const users = getClass("UsersController");
	if (users) users.fetchUser(context, userId, done);
	else done(new Error("There are no accounts yet"));
};

/** Tells the whole app what the sign-ins tell whoever knows them. */
function relay(app: ShopApplication): Middleware {
	return ({ auth, firebaseAuth, countrySettings, pubsub }, next) => {
		for (const name of ["fetched", "login", "logout", "refresh"]) {
			auth.on(name, (...args) => pubsub.trigger(`auth:${name}`, ...args));
		}
		// Unlike those above, these events go on without their arguments.
		for (const name of ["login", "logout"]) {
			firebaseAuth.on(name, () => pubsub.trigger(`firebaseAuth:${name}`));
		}
		countrySettings.on("change:sales", () =>
			pubsub.trigger("change:sales", countrySettings.get("sales")),
		);
		pubsub.on("auth:login", () => app.onLogin());
		pubsub.on("auth:logout", () => app.onLogout());
		// The listeners are in place before the next step begins, so an event that it raises isn't
		// lost.
		next();
	};
}

export default (app: ShopApplication): Feature => {
	const version = `?app_version=${app.getVersion()}`;
	const options = {
		clientId: env.MULE_CLIENT_ID,
		secret: env.MULE_CLIENT_SECRET,
		// A function, because the country can change after the start: each call puts the current
		// brand and country in the address.
		anonymousTokenUrl: () =>
			`${env.API_URL}/auth/anonymous_token?app_version=${app.getVersion()}&brand=${app.getBrandCode()}&country=${app.getCountryCode()}`,
		tokenUrl: `${env.API_URL}/auth/token${version}`,
		refreshTokenUrl: `${env.API_URL}/auth/token/refresh${version}`,
		expireMeasure: "seconds" as const,
		fetchUser,
	};
	return {
		installLibraries: {
			11: utils.HybrisAuth.middleware(options),
			12: utils.FirebaseAuth.middleware({ autoLogin: false }),
		},
		afterBoot: { 10: relay(app) },
	};
};
