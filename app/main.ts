import "paneworks/styles.css";
import { ensureStorage } from "./boot/ensureStorage";
import { reportUncaughtErrors } from "./boot/reportErrors";
import ShopApplication from "./ShopApplication";

reportUncaughtErrors();
ensureStorage();
try {
	new ShopApplication();
} catch (error) {
	window.showBootFailure?.();
	throw error;
}
