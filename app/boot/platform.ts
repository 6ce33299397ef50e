import { PageView } from "paneworks";
import { panForKeyboard } from "platform/softInput";
import { ignoreTextZoom } from "platform/textZoom";
import type { Middleware } from "routeworks";
import { utils } from "vendora";

/** Pages move as the platform's own do. */
export const setKitOptions: Middleware = (context, next) => {
	const { device } = context;
	const isAndroid = device.isAndroid();
	const pageAnimation = isAndroid
		? PageView.ANIMATION_ZOOM_IN
		: PageView.ANIMATION_PUSH_LEFT;
	context.uikit = {
		// Only the web views of Apple pull a list elastically themselves.
		ListView: {
			pullToRefreshWithOverscroll: !device.isIos(),
			pullToRefreshContent: utils.l("LOADING_SCREEN->LABEL"),
		},
		OsBarView: { pageAnimation, backLabel: utils.l("NAVIGATION_BAR->BACK") },
		PageView: { pageAnimation, duration: isAndroid ? 200 : 300 },
		SearchFilterView: { clearLabel: utils.l("QUICK_SEARCH->CLEAR_LABEL") },
	};
	next();
};

/** Settings that the device has for every app. */
export const adaptPlatform: Middleware = ({ device, geolocation }, next) => {
	if (device.isAndroid()) panForKeyboard();
	ignoreTextZoom();
	geolocation.checkState().catch(() => {});
	next();
};

/** The settings of the device know what the phone allows the app, and the customer. */
export const followPosition: Middleware = (context, next) => {
	const { CheckState } = utils.GeolocationPlugin.Events;
	context.geolocation.register(CheckState, (error, state) => {
		if (error || !state) return;
		const { settings } = context.models;
		const { isPositionRefused } = utils;
		settings.geolocation(state.available && !isPositionRefused("geolocation"));
		settings.geofence(state.background && !isPositionRefused("geofence"));
	});
	next();
};
