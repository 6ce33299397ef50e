import { plugin } from "./bridge";

/** The picture that covers the app while it starts. */
interface SplashScreenPlugin {
	show(): void;
}

declare module "./bridge" {
	interface Plugins {
		splashScreen: SplashScreenPlugin;
	}
}

export function showSplashScreen(): void {
	plugin("splashScreen")?.show();
}
