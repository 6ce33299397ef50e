import type { MapPosition } from "../map";

/** The width of the whole world on the map: a step is a hundredth of a degree. */
const WORLD = 36_000;
/** The width of the world on the screen at zoom 0. */
const WORLD_PX = 256;

/** Converts a position to a point of the map. All online maps use this projection. */
export function toMapPoint({ lat, lng }: MapPosition) {
	const north = Math.log(Math.tan(Math.PI / 4 + (lat * Math.PI) / 360));
	return {
		x: WORLD * (0.5 + lng / 360),
		y: WORLD * (0.5 - north / (2 * Math.PI)),
	};
}

/** How many pixels a step of the map takes. */
export function toScale(zoom: number): number {
	return (WORLD_PX * 2 ** zoom) / WORLD;
}
