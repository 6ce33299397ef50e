import type { Geofence, Geofences, GeofenceTransition } from "./geofences";
import { followPosition } from "./geolocation";

const METRES_A_DEGREE = 111_320;

/** The ids of the fences in which the customer is. */
const entered = new Set<string>();
let fences: Geofence[] = [];
let stop: (() => void) | undefined;

/** Follows the position while there are fences. It never asks for the permission itself. */
export const browserGeofences: Geofences = {
	async initialize() {},

	async removeAll() {
		fences = [];
		entered.clear();
		stop?.();
		stop = undefined;
	},

	async addOrUpdate(added) {
		const ids = added.map(({ id }) => id);
		fences = [...fences.filter(({ id }) => !ids.includes(id)), ...added];
		const name = "geolocation";
		const { state } = await navigator.permissions.query({ name });
		if (state !== "granted" || fences.length === 0) return;
		stop ??= followPosition(reportTransitions, () => {}, {
			enableHighAccuracy: true,
		});
	},
};

function reportTransitions(position: GeolocationCoordinates): void {
	const transitions = fences.flatMap((fence): GeofenceTransition[] => {
		const { id, radius } = fence;
		const isInside = measure(fence, position) <= radius;
		if (isInside === entered.has(id)) return [];
		if (isInside) entered.add(id);
		else entered.delete(id);
		return [{ id, type: isInside ? "enter" : "exit" }];
	});
	if (transitions.length > 0) browserGeofences.onTransition?.(transitions);
}

/** In metres, as if the earth were flat, which is exact enough within a town. */
function measure(fence: Geofence, position: GeolocationCoordinates): number {
	const narrowing = Math.cos((fence.latitude * Math.PI) / 180);
	const north = position.latitude - fence.latitude;
	const east = (position.longitude - fence.longitude) * narrowing;
	return Math.hypot(north, east) * METRES_A_DEGREE;
}
