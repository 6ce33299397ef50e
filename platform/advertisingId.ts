import { plugin } from "./bridge";

export interface AdvertisingInfo {
	/** Of an iPhone. */
	idfa?: string;
	/** Of an Android phone. */
	aaid?: string;
	trackingLimited?: boolean;
	trackingPermission?: number;
}

/** Knows by which identifier the phone's advertisements are told apart. */
export interface AdvertisingIdPlugin {
	getInfo(): Promise<AdvertisingInfo>;
	/** Shows the system's question, and answers the customer's decision. */
	requestPermission(): Promise<number>;
	TRACKING_PERMISSION_NOT_DETERMINED: number;
	TRACKING_PERMISSION_AUTHORIZED: number;
}

declare module "./bridge" {
	interface Plugins {
		advertisingId: AdvertisingIdPlugin;
	}
}

/** A browser has no such identifier. */
export function getAdvertisingId(): AdvertisingIdPlugin | undefined {
	return plugin("advertisingId");
}
