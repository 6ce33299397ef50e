import context from "ambientbox";
import type { Middleware } from "routeworks";
import { utils } from "vendora";

/** Gives the native code what it needs to greet the customer in a store. */
export const sharedDataMiddleware: Middleware = (
	{ collections, nativeUtilities },
	next,
) => {
	const wishes = collections.wishlistLocal?.pluck("sku") ?? [];
	nativeUtilities.saveData({
		clientSecret: env.MULE_CLIENT_SECRET,
		clientId: env.MULE_CLIENT_ID,
		serverURL: env.API_URL,
		PKConsumer: utils.getCustomerId(),
		brandCode: env.BRAND_CODE,
		countryCode: utils.getCountryCode(),
		language: utils.getLanguage(),
		wishlist: wishes.filter(Boolean),
		tokenExpireMeasure: "seconds",
		sendOnePushNotificationPerDay:
			env.GEOFENCE_SEND_ONE_PUSH_NOTIFICATION_PER_DAY,
	});
	next();
};

/** Tells the native code who is signed in. */
export function shareCustomer(): void {
	context.nativeUtilities.saveData({ PKConsumer: utils.getCustomerId() });
}
