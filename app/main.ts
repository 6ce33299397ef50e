/*
 * Boots the app: error reporting starts first, and a failed start shows its notice before the
 * error is thrown on.
 */
import "paneworks/styles.css";
import { ensureStorage } from "platform/storage";
import { reportUncaughtErrors } from "./boot/reportErrors";
import { handleOpenURL } from "./links/handleOpenURL";
import ShopApplication from "./ShopApplication";

reportUncaughtErrors();
ensureStorage();
window.handleOpenURL = handleOpenURL;
try {
	new ShopApplication();
} catch (error) {
	window.showBootFailure?.();
	throw error;
}
