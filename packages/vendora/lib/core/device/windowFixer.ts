import { type BrowserWindow, openWindow } from "platform/inAppBrowser";

type MaybeWindow = BrowserWindow | null | undefined;

/** The windows in which a payment opens pages of other sites. */
export const windowFixer = {
	open(
		address: string,
		target = "_self",
		features = "location=yes",
	): BrowserWindow | null {
		return openWindow(address, target, features);
	},

	/** Shows the window first, because some systems don't close a hidden one. */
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
