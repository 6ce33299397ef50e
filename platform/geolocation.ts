import { plugin } from "./bridge";

/** The customer's permission; "always" includes the background. */
export type PositionPermission =
	"always" | "whenInUse" | "denied" | "notRequested";

/** How exactly the phone may tell where it is. */
export type PositionAccuracy = "full" | "reduced";

/** Knows whether the app can have the phone's position, and asks for it. */
export interface PositionDiagnosticPlugin {
	/** Whether the phone's position services are on. */
	isEnabled(): Promise<boolean>;
	/** Whether the customer lets the app use them. */
	isAuthorized(): Promise<boolean>;
	/** Whether both are true. */
	isAvailable(): Promise<boolean>;
	getPermission(): Promise<PositionPermission>;
	/** Shows the system's question, and answers the customer's decision. */
	requestPermission(
		permission: "always" | "whenInUse",
	): Promise<PositionPermission>;
	getAccuracy?(): Promise<PositionAccuracy>;
}

/** Raises the accuracy of the phone's position services. */
export interface PositionAccuracyPlugin {
	canRequest(): Promise<boolean>;
}

declare module "./bridge" {
	interface Plugins {
		positionDiagnostic: PositionDiagnosticPlugin;
		positionAccuracy: PositionAccuracyPlugin;
	}
}

/** A browser asks for the permission on its own, when a position is wanted. */
export function getPositionDiagnostic(): PositionDiagnosticPlugin | undefined {
	return plugin("positionDiagnostic");
}

export function getPositionAccuracy(): PositionAccuracyPlugin | undefined {
	return plugin("positionAccuracy");
}

/**
 * Gives the present position. A failure has code 1 when the customer refuses, and 2 or 3 when
 * the phone doesn't find the position.
 */
export function getPosition(
	options: PositionOptions,
): Promise<GeolocationCoordinates> {
	return new Promise((resolve, reject) => {
		navigator.geolocation.getCurrentPosition(
			({ coords }) => resolve(coords),
			reject,
			options,
		);
	});
}

/** Calls back with every new position, until the returned function is called. */
export function followPosition(
	found: (position: GeolocationCoordinates) => void,
	failed: (error: GeolocationPositionError) => void,
	options: PositionOptions,
): () => void {
	const watch = navigator.geolocation.watchPosition(
		({ coords }) => found(coords),
		failed,
		options,
	);
	return () => navigator.geolocation.clearWatch(watch);
}
