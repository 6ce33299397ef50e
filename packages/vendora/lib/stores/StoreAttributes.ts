export interface StoreAttributes {
	storeId?: string;
	/** What addresses and fences call the store. */
	code?: string;
	name?: string;
	displayName?: string;
	postalCode?: string;
	address?: Partial<StoreAddress>;
	/** As the back end sends it; lists measure from `lat` and `lng`. */
	geoPoint?: GeoPoint;
	lat?: number;
	lng?: number;
	/** The store's notice, with markup. So written by the back end. */
	comunication?: string;
	openingTimes?: OpeningDay[];
	/** One of the signed-in customer's favourites. */
	favourite?: boolean;
	/** Customers can check in there and ask for sizes. */
	enabledForRFID?: boolean;
	/** Online orders can be collected there. */
	clickAndCollect?: boolean;
}

export interface StoreAddress {
	id: string | null;
	line1: string;
	line2: string;
	postalCode: string;
	town: string;
	district?: string;
	province: string;
	region: string;
	phone: string;
	phoneNumber: string;
	country: { isocode?: string; name?: string };
}

/** In degrees. */
export interface GeoPoint {
	latitude?: number;
	longitude?: number;
}

export interface OpeningSlot {
	openFormatted?: string;
	closeFormatted?: string;
}

/** The hours of a day: as a list of slots, or as one pair of times. */
export interface OpeningDay {
	/** In the customer's language. */
	weekDay?: string;
	closed?: boolean;
	openingTimeSlots?: OpeningSlot[];
	openingTime?: { formattedHour?: string };
	closingTime?: { formattedHour?: string };
}
