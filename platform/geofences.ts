import { hasShell, plugin } from "./bridge";
import { browserGeofences } from "./browserGeofences";

/** A circle around a place, which the phone watches also while the app is behind others. */
export interface Geofence {
	id: string;
	latitude: number;
	longitude: number;
	/** In metres. */
	radius: number;
}

export interface GeofenceTransition {
	id: string;
	type: "enter" | "exit";
}

export interface Geofences {
	initialize?(): Promise<unknown>;
	removeAll(): Promise<unknown>;
	addOrUpdate(fences: Geofence[]): Promise<unknown>;
	/** Called with the entries and exits that the phone notices. */
	onTransition?: (transitions: GeofenceTransition[]) => void;
}

declare module "./bridge" {
	interface Plugins {
		geofence: Geofences;
	}
}

/** Undefined on a phone without the plugin. In a browser, the fences work while the page is open. */
export function getGeofences(): Geofences | undefined {
	return hasShell() ? plugin("geofence") : browserGeofences;
}
