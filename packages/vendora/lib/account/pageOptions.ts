import context from "ambientbox";

/** The options of most account pages. Only iPhones close a page by a swipe to the right. */
export function pageOptions() {
	const { device } = context;
	return { swipeBack: device.isSmartphone() && device.isIos(), animated: true };
}
