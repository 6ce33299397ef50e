import { plugin } from "./bridge";
import { FrameWindow } from "./frameWindow";

/** Shows web pages inside the app, under a bar with a close button. */
interface InAppBrowserPlugin {
	open?: typeof window.open;
}

declare module "./bridge" {
	interface Plugins {
		inAppBrowser: InAppBrowserPlugin;
	}
}

/** From now on `window.open` opens inside the app; in a browser it opens a tab. */
export function installInAppBrowser(): void {
	const browser = plugin("inAppBrowser");
	if (browser?.open) window.open = browser.open.bind(browser);
}

/** The details of an event of a `BrowserWindow`. */
export interface BrowserEvent {
	/** The address that is being loaded. */
	url?: string;
	/** The page's message, read from its JSON text. */
	data?: unknown;
	/** Why a page couldn't be loaded. The numbers are those of the phone's system. */
	code?: number;
	message?: string;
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
	if (!browser?.open) return new FrameWindow(address, features);
	return browser.open(address, target, features) as BrowserWindow | null;
}

/**
 * Opens a web address: with "_blank" inside the app, with "_system" in the browser
 * of the device. A browser always opens a tab, and a foreign page there can't reach
 * the window of the app.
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
 * Opens an address with the system's app for it: the browser, the telephone, the maps. The
 * page of this app stays as it is.
 */
export function openInSystem(address: string): void {
	const browser = plugin("inAppBrowser");
	if (browser?.open) browser.open(address, "_system");
	else if (/^http/i.test(address)) window.open(address, "_blank", "noopener");
	else location.assign(address);
}
