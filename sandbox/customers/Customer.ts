/** A person with an account in the shop, and everything that the shop stores for this person. */
export interface Customer {
	password: string;
	/** Sent by email to a customer who forgot the password. The old password still works, too. */
	temporaryPassword?: string;
	/** The customer closed the account, and can't sign in any more. */
	isClosed?: boolean;
	record: CustomerRecord;
	addresses: Address[];
	consents: Consents[];
	loyaltyCard?: LoyaltyCard;
	creditCards: CreditCard[];
	/** Whether the app pays at once with the favourite card. Null until the customer has decided. */
	isFastCheckout: boolean | null;
}

/** The customer's record in the answers of the commerce back end. */
export interface CustomerRecord {
	/** The customer's id in the live database and for loyalty cards. */
	PKConsumer: string;
	/** The customer's id for order confirmations and for the search service. */
	customerId: string;
	/** In small letters. */
	email: string;
	firstName: string;
	lastName: string;
	/** The ids of stores. */
	favouriteStoreCodeList: string[];
	[field: string]: unknown;
}

export interface Address {
	id: string;
	[field: string]: unknown;
}

/** What a customer allows one brand of the group. A field is missing until the customer answers. */
export interface Consents {
	brandName: string;
	profiled?: boolean;
	newsletter?: boolean;
}

export interface LoyaltyCard {
	/** 13 digits. The last one is a check digit, as in every EAN-13 barcode. */
	number: string;
	usablePoints: number;
	/** Earned points that can't be used yet, because the goods can still be returned. */
	frozenPoints: number;
	/** Written as the app shows it: "31/12/2030". */
	expiryDate: string;
}

export interface CreditCard {
	cardPk: string;
	favorite: boolean;
	nameOnCard: string;
	surnameOnCard: string;
	/** All but the last digits are masked. */
	cardNumber: string;
	expiryMonth: string;
	expiryYear: string;
	cardTypeCode: string;
	billingAddress?: object;
}
