import { plugin } from "./bridge";

/** The colour of the clock and the other signs. "default" is dark, for light pages. */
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
