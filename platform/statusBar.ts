import { plugin } from "./bridge";

/** Dark signs for light pages, or light ones. */
export type StatusBarStyle = "default" | "light-content";

/** Draws the clock and the other signs above the app. */
interface StatusBarPlugin {
	setStyle(style: StatusBarStyle): void;
}

declare module "./bridge" {
	interface Plugins {
		statusBar: StatusBarPlugin;
	}
}

/** Does nothing in a browser. */
export function setStatusBarStyle(style: StatusBarStyle): void {
	plugin("statusBar")?.setStyle(style);
}
