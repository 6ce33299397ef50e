import { plugin } from "./bridge";

/** Shows web pages inside the app, under a bar with a close button. */
interface InAppBrowserPlugin {
	open?: typeof window.open;
}

declare module "./bridge" {
	interface Plugins {
		inAppBrowser: InAppBrowserPlugin;
	}
}

/** From then on every window opens in the app; in a browser it opens a tab. */
export function installInAppBrowser(): void {
	const browser = plugin("inAppBrowser");
	if (browser?.open) window.open = browser.open.bind(browser);
}
