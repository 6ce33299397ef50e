import { plugin } from "./bridge";

/** In degrees. */
export interface MapPosition {
	lat: number;
	lng: number;
}

/** The middle of the map, and its zoom: one step more doubles the scale. */
export interface MapCamera {
	target: MapPosition;
	zoom: number;
}

export interface MarkerOptions {
	position: MapPosition;
	/** The tip of the picture, or its middle for a round one, stands at the position. */
	icon: { url: string; size?: { width: number; height: number } };
	/** Whether the map stays where it is when the marker is tapped. */
	disableAutoPan?: boolean;
}

export interface MapMarker {
	getId(): string;
	onClick(handler: (position: MapPosition, marker: MapMarker) => void): void;
	setVisible(isVisible: boolean): void;
	setPosition(position: MapPosition): void;
	remove(): void;
}

export interface MapGestures {
	scroll: boolean;
	tilt: boolean;
	rotate: boolean;
	zoom: boolean;
}

/** A map that the platform draws, where a page leaves room for it. */
export interface DeviceMap {
	addMarker(options: MarkerOptions): Promise<MapMarker>;
	/** Whether fingers reach the map at all. */
	setClickable(isClickable: boolean): void;
	setGestures(gestures: MapGestures): void;
	setVisible(isVisible: boolean): void;
	moveCamera(camera: MapCamera, durationMs: number): Promise<void>;
	remove(): void;
}

interface MapPlugin {
	/** The class that it sets on the elements of the page through which it shows. */
	elementClass?: string;
	createPosition?(lat: number, lng: number): MapPosition;
	/** Answers once the map is ready. */
	create(element: HTMLElement, camera: MapCamera): Promise<DeviceMap>;
}

declare module "./bridge" {
	interface Plugins {
		map: MapPlugin;
	}
}

/**
 * Opens a map in the place of the element. The code of the browser's map is loaded when the first
 * map opens.
 */
export async function openMap(
	element: HTMLElement,
	camera: MapCamera,
): Promise<DeviceMap> {
	const maps = plugin("map");
	if (maps) return maps.create(element, camera);
	const { default: BrowserMap } = await import("./browserMap/BrowserMap");
	return new BrowserMap(element, camera);
}

export function createMapPosition(lat: number, lng: number): MapPosition {
	return plugin("map")?.createPosition?.(lat, lng) ?? { lat, lng };
}

/**
 * Call it when the page above the map has changed: the map then finds out again which touches
 * are its own.
 */
export function refreshMapTouches(): void {
	const event = new Event("plugin_touch");
	document.dispatchEvent(Object.assign(event, { force: true }));
}

/** Takes the map's own class off the page, which would keep its elements transparent. */
export function clearMapClasses(): void {
	const name = plugin("map")?.elementClass;
	if (!name) return;
	for (const element of document.querySelectorAll(`.${CSS.escape(name)}`))
		element.classList.remove(name);
}
