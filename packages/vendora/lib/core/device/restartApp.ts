import context from "ambientbox";
import { showSplashScreen } from "platform/splashScreen";
import { reloadPage } from "platform/storage";

/** The cache keeps the path of a link under this key when the link came before the app could open it. */
export const WAITING_PATH = "forceRedirect";

/**
 * Restarts the app behind its splash screen, and then opens the link under `WAITING_PATH`, if
 * there is one.
 */
export function restartApp(): void {
	const path = context.cache.get<string>(WAITING_PATH);
	if (path) context.page.navigate(path, { replace: true });
	showSplashScreen();
	reloadPage();
}
