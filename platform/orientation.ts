/*
 * Passes requests to hold or release the screen's orientation to the plugin, which is looked up
 * anew at each call.
 */
import { plugin } from "./bridge";

/** Holds the screen in one orientation. */
interface OrientationPlugin {
	lock(orientation: "portrait" | "landscape"): void;
	unlock(): void;
}

declare module "./bridge" {
	interface Plugins {
		orientation: OrientationPlugin;
	}
}

/** False in a browser. */
export function canLockOrientation(): boolean {
	return plugin("orientation") !== undefined;
}

/**
 * Without the plugin nothing happens and no error tells of it.
 */
export function lockOrientation(orientation: "portrait" | "landscape"): void {
	plugin("orientation")?.lock(orientation);
}

export function unlockOrientation(): void {
	plugin("orientation")?.unlock();
}
