/** Somebody with an account in the shop, and all that the shop keeps for them. */
export interface Customer {
	password: string;
	/** Came by mail after the password was forgotten. The old one still serves, too. */
	temporaryPassword?: string;
	/** Signs in no more. */
	isClosed?: boolean;
	record: CustomerRecord;
	addresses: Address[];
	consents: Consents[];
	loyaltyCard?: LoyaltyCard;
	creditCards: CreditCard[];
	/** Whether to pay with the favourite card at once. Null: the question is open. */
	isFastCheckout: boolean | null;
}

/** As the commerce back end gives it. */
export interface CustomerRecord {
	/** What the live database and the loyalty cards know the customer by. */
	PKConsumer: string;
	/** What the order confirmations and the search service know the customer by. */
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

/** What a customer allows one brand of the group. A missing answer is still to be given. */
export interface Consents {
	brandName: string;
	profiled?: boolean;
	newsletter?: boolean;
}

export interface LoyaltyCard {
	/** 13 digits, the last of which proves the others, as in any EAN-13 barcode. */
	number: string;
	usablePoints: number;
	/** Earned, but the goods can still be returned. */
	frozenPoints: number;
	/** As the customer reads it. */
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
