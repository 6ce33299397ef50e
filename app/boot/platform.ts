import { PageView } from "paneworks";
import { panForKeyboard } from "platform/softInput";
import { ignoreTextZoom } from "platform/textZoom";
import type { Middleware } from "routeworks";
import { utils } from "vendora";

/** Sets the options of the controls. Pages move in the same way as in other apps on the phone. */
export const setKitOptions: Middleware = (context, next) => {
	const { device } = context;
	const isAndroid = device.isAndroid();
	const pageAnimation = isAndroid
		? PageView.ANIMATION_ZOOM_IN
		: PageView.ANIMATION_PUSH_LEFT;
	context.uikit = {
		// On an iPhone the browser itself moves a list that is pulled beyond its end.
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

/** Adapts the app to the device's keyboard, text size and position service. */
export const adaptPlatform: Middleware = ({ device, geolocation }, next) => {
	if (device.isAndroid()) panForKeyboard();
	ignoreTextZoom();
	geolocation.checkState().catch(() => {});
	next();
};

/** Notes in the settings whether both the phone and the customer allow the app to use the position. */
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
