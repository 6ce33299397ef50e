/**
 * How a country's address form asks for the province or state: not at all, as text, or by a list.
 */
type FieldStatus = "hidden" | "optional" | "select";

interface Amount {
	currencyIso: string;
	value: number;
}

/** A promotion of the loyalty programme. */
interface Promotion {
	active: boolean;
	name: string | null;
	message: string | null;
	/** The path of the page that explains the promotion. */
	infoPage: string | null;
	labelName: string;
	labelNameColor: string;
	labelBackgroundColor: string;
}

interface Fidelity {
	/** Points for one unit of the currency. */
	pointWithFullPrice: number;
	pointWithSalesPrice: number;
	showHistory: boolean | string;
	specialPromo: Partial<Promotion>;
	/** The discounts that points can be changed into. */
	fidelityThresholds: (number | string)[];
	fidelityCardPointsToNextStep: PointsStep[];
}

/** The discount that a number of points gives. */
export interface PointsStep {
	discount: number | string;
	points?: number;
}

interface GiftCard {
	code: string;
	/** The code by which the search finds the gift card. */
	colorVariantCode?: string;
	/** The amounts on offer. */
	thresholds: Amount[];
	/** The limits of an amount that the customer chooses. */
	freeThresholds: { min?: Amount; max?: Amount };
}

export interface UniversalLinks {
	/** Paths of the web site that open in the system's browser. */
	system: string[];
	/** Paths of the web site that the app has a page for. */
	route: { path: string; route: string }[];
}

/** The record of a country as the live database keeps it. A list may have gaps: see `readList`. */
export interface CountryAttributes {
	[name: string]: unknown;
	address?: {
		autocomplete?: boolean;
		billing?: boolean;
		province?: FieldStatus | "";
		state?: FieldStatus | "";
	};
	/** Whether the hosted search service finds the products. */
	algolia?: boolean;
	/** The key with which the app talks to the wallet's gateway. */
	braintreeTokenizationKey?: string;
	clickAndCollect?: boolean;
	currency?: string;
	customerServicePhoneNumber?: string;
	exchange?: boolean;
	fastCheckout?: boolean;
	fidelity?: Partial<Fidelity>;
	/** Orders of at least this total are shipped for free. */
	freeShippingTotalPrice?: number;
	giftcard?: Partial<GiftCard>;
	languages?: { id: string }[];
	/** The live database keeps the country's catalogue under this code. */
	region?: string;
	sales?: "sales" | "pre-sales" | false;
	universalLinks?: Partial<UniversalLinks>;
	warehouseId?: string | null;
}

/** The settings that apply until the database has answered. */
export function createDefaults(): CountryAttributes {
	const limit = (value: number) => ({ currencyIso: "EUR", value });
	return {
		address: {
			autocomplete: false,
			billing: false,
			province: "optional",
			state: "hidden",
		},
		algolia: false,
		clickAndCollect: false,
		currency: "",
		customerServicePhoneNumber: "",
		exchange: false,
		fidelity: {
			pointWithFullPrice: 1,
			pointWithSalesPrice: 0.5,
			showHistory: true,
			specialPromo: {
				active: false,
				name: null,
				message: null,
				infoPage: null,
			},
			fidelityThresholds: [],
		},
		freeShippingTotalPrice: 26,
		giftcard: {
			code: "3456789",
			thresholds: [],
			freeThresholds: { min: limit(25), max: limit(1000) },
		},
		region: "",
		sales: false,
		universalLinks: { system: [], route: [] },
		warehouseId: null,
	};
}
