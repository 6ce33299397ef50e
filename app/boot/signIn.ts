import { getClass } from "classbin";
import type { utils } from "vendora";
import type Application from "./Application";

type FetchUser = Parameters<typeof utils.HybrisAuth.middleware>[0]["fetchUser"];

declare module "classbin" {
	interface Classes {
		/** Keeps the customer's account, once the app has its screens. */
		UsersController?: { fetchUser: FetchUser };
	}
}

const fetchUser: FetchUser = (context, userId, done) => {
	const users = getClass("UsersController");
	if (users) users.fetchUser(context, userId, done);
	else done(new Error("There are no accounts yet"));
};

/** How the app signs in to the shop. */
export function getSignInOptions(app: Application) {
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
