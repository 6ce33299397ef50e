import context from "ambientbox";

/** Most pages of the account can be swiped away on iPhones, where every app does so. */
export function pageOptions() {
	const { device } = context;
	return { swipeBack: device.isSmartphone() && device.isIos(), animated: true };
}
