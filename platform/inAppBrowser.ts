import { plugin } from "./bridge";
import { DrawnWindow } from "./drawnWindow";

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

/** What a window tells while its page loads, speaks and closes. */
export interface BrowserEvent {
	/** The address that is being loaded. */
	url?: string;
	/** What the page says, read from its JSON text. */
	data?: unknown;
}

/**
 * A window whose page the app follows and speaks with. It raises "loadstart", "loadstop"
 * and "loaderror" (`url`), "message" (`data`) and "exit". Its page speaks by
 * `webkit.messageHandlers.inAppBrowser.postMessage(text)`.
 */
export interface BrowserWindow {
	close(): void;
	show?(): void;
	hide?(): void;
	executeScript?(script: { code: string }, done?: () => void): void;
	addEventListener(name: string, handler: (event: BrowserEvent) => void): void;
	removeEventListener(
		name: string,
		handler: (event: BrowserEvent) => void,
	): void;
}

export function openWindow(
	address: string,
	target: string,
	features: string,
): BrowserWindow | null {
	const browser = plugin("inAppBrowser");
	if (!browser?.open) return new DrawnWindow(address, features);
	return browser.open(address, target, features) as BrowserWindow | null;
}

/**
 * Opens a web address: with "_blank" inside the app, with "_system" in the browser
 * of the device. A browser always opens a tab; what isn't ours gets no hold of the
 * window that it came from.
 */
export function openBrowser(
	address: string,
	target: "_blank" | "_system",
	options: string,
): Window | undefined {
	const browser = plugin("inAppBrowser");
	const opened = browser?.open
		? browser.open(address, target, options)
		: window.open(address, "_blank", target === "_system" ? "noopener" : "");
	return opened ?? undefined;
}

/**
 * Hands an address to whoever the system has for it: its browser, its telephone, its
 * maps. The app stays where it is.
 */
export function openInSystem(address: string): void {
	const browser = plugin("inAppBrowser");
	if (browser?.open) browser.open(address, "_system");
	else if (/^http/i.test(address)) window.open(address, "_blank", "noopener");
	else location.assign(address);
}
