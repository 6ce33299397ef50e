export interface StoreAttributes {
	storeId?: string;
	/** The code of the store in links, store areas and saved addresses. */
	code?: string;
	name?: string;
	displayName?: string;
	postalCode?: string;
	address?: Partial<StoreAddress>;
	/** The position as the back end sends it. Lists measure distances from `lat` and `lng`. */
	geoPoint?: GeoPoint;
	lat?: number;
	lng?: number;
	/** The store's notice, with markup. Misspelt on purpose: the back end uses this name. */
	comunication?: string;
	openingTimes?: OpeningDay[];
	/** Whether it is a favourite of the customer. */
	favourite?: boolean;
	/** Whether customers can check in there and ask for sizes. */
	enabledForRFID?: boolean;
	/** Whether online orders can be collected there. */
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

/** The opening hours of a day, as a list of slots or as one pair of times. */
export interface OpeningDay {
	/** In the customer's language. */
	weekDay?: string;
	closed?: boolean;
	openingTimeSlots?: OpeningSlot[];
	openingTime?: { formattedHour?: string };
	closingTime?: { formattedHour?: string };
}
