import { plugin } from "./bridge";

/** Ends the app, where the system lets an app do that. */
interface AppExitPlugin {
	exit(): void;
}

declare module "./bridge" {
	interface Plugins {
		appExit: AppExitPlugin;
	}
}

/** The shell raises it on the document. A browser's own back button raises nothing. */
const EVENT = "backbutton";

export function onBackButton(handler: (event: Event) => void): void {
	document.addEventListener(EVENT, handler);
}

export function offBackButton(handler: (event: Event) => void): void {
	document.removeEventListener(EVENT, handler);
}

export function exitApp(): void {
	plugin("appExit")?.exit();
}
