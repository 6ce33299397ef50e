import { showSplashScreen } from "platform/splashScreen";

/** Starts the app anew, behind its splash screen. */
export function restartApp(): void {
	showSplashScreen();
	location.reload();
}
