import context from "ambientbox";

/** What needs the phone's position, by the name of its switch. */
type Use = "geolocation" | "geofence";

const keyOf = (use: Use) => `${use}:refused`;

/** What a customer has switched off stays off, though the phone would allow it. */
export function isPositionRefused(use: Use): boolean {
	return context.settings.get(keyOf(use)) === true;
}

export function refusePosition(use: Use, refused: boolean): void {
	if (refused) context.settings.set(keyOf(use), true);
	else context.settings.remove(keyOf(use));
}
