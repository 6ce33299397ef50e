import context from "ambientbox";

/**
 * Takes a tab back to its first page when a link leads to the tab: "Open the wishlist" mustn't
 * show a product that the customer has left open there.
 */
export function clearTabOf(path: string): void {
	const route = path.replace(/^\/|\?.*/g, "");
	const { tabs } = context;
	if (tabs?.getTabs().some((tab) => tab.route === route)) tabs.clear(route);
}
