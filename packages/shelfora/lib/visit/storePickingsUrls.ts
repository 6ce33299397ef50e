import type { Middleware, Page } from "routeworks";

/** The router of the app, and its steps that show a tab. */
interface App {
	page: Page;
	clearTab(tab: string): Middleware;
	navigateTab(tab: string, options: { force: boolean }): Middleware;
	removeBootPlaceholder(): Middleware;
}

/** Adds the route of a store's QR code, which checks the customer in. */
export function storePickingsUrls(app: App, { tab = "home" } = {}): void {
	app.page.url(
		"storepicking/login",
		checkIn,
		app.clearTab(tab),
		app.navigateTab(tab, { force: true }),
		app.removeBootPlaceholder(),
	);
}

const checkIn: Middleware = ({ pubsub, queryParams }, next) => {
	const { storeId } = queryParams;
	if (storeId) pubsub.trigger("store:in", storeId, { qrcode: true });
	next();
};
