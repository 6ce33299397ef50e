import { plugin } from "./bridge";

export interface AdvertisingInfo {
	/** The identifier of an iPhone. */
	idfa?: string;
	/** The identifier of an Android phone. */
	aaid?: string;
	trackingLimited?: boolean;
	trackingPermission?: number;
}

/** Gives the identifier by which advertisers recognise the phone. */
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
