import type { Middleware } from "routeworks";
import { UsersController, utils } from "vendora";
import type Application from "./Application";

type SignInOptions = Parameters<typeof utils.HybrisAuth.middleware>[0];

/** The first record of the customer stays; later ones bring it up to date. */
const fetchUser: SignInOptions["fetchUser"] = (context, userId, done) =>
	UsersController.fetchUser(context, userId, (error, user) => {
		if (error) {
			done(error);
			return;
		}
		context.user ??= user;
		context.pubsub.trigger("user:fetch", user);
		// The analysts are told whether she has a loyalty card.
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
 * Asks for a guest's token while the rest of the start is under way: all that the first
 * screen shows waits for it. A new customer has to say first where she shops.
 */
export const greetGuest: Middleware = ({ auth }, next) => {
	if (utils.hasBeenStarted() && !auth.isLoggedIn()) auth.anonymousLogin();
	next();
};
