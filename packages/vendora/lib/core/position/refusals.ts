import context from "ambientbox";

/** The switches that need the phone's position. */
type Use = "geolocation" | "geofence";

const keyOf = (use: Use) => `${use}:refused`;

/**
 * Whether the customer has switched this use of the position off. It then stays off, even if the
 * phone would allow it.
 */
export function isPositionRefused(use: Use): boolean {
	return context.settings.get(keyOf(use)) === true;
}

export function refusePosition(use: Use, refused: boolean): void {
	if (refused) context.settings.set(keyOf(use), true);
	else context.settings.remove(keyOf(use));
}
