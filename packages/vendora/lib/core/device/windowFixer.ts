import { type BrowserWindow, openWindow } from "platform/inAppBrowser";

type MaybeWindow = BrowserWindow | null | undefined;

/** The windows of other sites that a payment goes through. */
export const windowFixer = {
	open(
		address: string,
		target = "_self",
		features = "location=yes",
	): BrowserWindow | null {
		return openWindow(address, target, features);
	},

	/** A hidden window doesn't close on every system: it is shown first. */
	close(window: MaybeWindow): void {
		window?.show?.();
		window?.close();
	},

	show(window: MaybeWindow): void {
		window?.show?.();
	},

	hide(window: MaybeWindow): void {
		window?.hide?.();
	},
};
