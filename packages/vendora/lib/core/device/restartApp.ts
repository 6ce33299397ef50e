import context from "ambientbox";
import { showSplashScreen } from "platform/splashScreen";

/** Where the cache keeps the path of a link that came before the app could open it. */
export const WAITING_PATH = "forceRedirect";

/** Starts the app anew, behind its splash screen. A link that waits is opened then. */
export function restartApp(): void {
	const path = context.cache.get<string>(WAITING_PATH);
	if (path) context.page.navigate(path, { replace: true });
	showSplashScreen();
	location.reload();
}
