import type { Middleware } from "routeworks";
import { UsersController, utils } from "vendora";
import type Application from "./Application";

type SignInOptions = Parameters<typeof utils.HybrisAuth.middleware>[0];

/** Reads the customer's record. The first one stays in the context. */
const fetchUser: SignInOptions["fetchUser"] = (context, userId, done) =>
	UsersController.fetchUser(context, userId, (error, user) => {
		if (error) {
			done(error);
			return;
		}
		context.user ??= user;
		context.pubsub.trigger("user:fetch", user);
		// Analytics wants to know whether the customer has a loyalty card.
		utils.whenFetched(user?.fidelityCard, () =>
			context.firebaseAnalytics.trackLogin(context.user),
		);
		done(null, user);
	});

/** How the app signs in to the shop. */
export function getSignInOptions(
	app: Application,
): Omit<SignInOptions, "context"> {
	const version = `?app_version=${app.getVersion()}`;
	return {
		clientId: env.MULE_CLIENT_ID,
		secret: env.MULE_CLIENT_SECRET,
		anonymousTokenUrl: () =>
			`${env.API_URL}/auth/anonymous_token?app_version=${app.getVersion()}&brand=${app.getBrandCode()}&country=${app.getCountryCode()}`,
		tokenUrl: `${env.API_URL}/auth/token${version}`,
		refreshTokenUrl: `${env.API_URL}/auth/token/refresh${version}`,
		expireMeasure: "seconds" as const,
		fetchUser,
	};
}

/**
 * Asks for a guest's token early in the start, because everything on the first screen needs
 * it. The very first start doesn't ask, because the customer must choose a country first.
 */
export const requestGuestToken: Middleware = ({ auth }, next) => {
	if (utils.hasBeenStarted() && !auth.isLoggedIn()) auth.anonymousLogin();
	next();
};
