/*
 * Assembles one customer from addresses and cards that build on each other. The other addresses
 * spread `home` and the second card spreads `card`, so a change to the first reaches the others
 * wherever they don't override it. These constants have to stay in this order, because each is
 * read while the module loads.
 */
import { consentsTo } from "./brands";
import type { Address, CreditCard, Customer } from "./Customer";

/**
 * In small letters and without spaces, because `Customers.find` normalises only the address that
 * it's asked for, not the stored one.
 */
const EMAIL = "giulia.ferri@calvory.example";

/**
 * The customer's record below repeats the street and town as separate values, so a change here
 * doesn't reach it.
 */
const home: Address = {
	id: "8801203879941",
	label: "Casa",
	firstName: "Giulia",
	lastName: "Ferri",
	email: EMAIL,
	phoneNumber: "+39 347 5550142",
	line1: "Via Santo Stefano 41",
	line2: "Scala B, interno 7",
	postalCode: "40125",
	town: "Bologna",
	province: "BO",
	country: "IT",
	shippingAddress: true,
	billingAddress: false,
	defaultAddress: true,
	visibleInAddressBook: true,
};

/**
 * Town, province, country and phone number come from `home`.
 */
const office: Address = {
	...home,
	id: "8801203912709",
	label: "Ufficio",
	line1: "Via dell'Indipendenza 8",
	line2: "",
	postalCode: "40121",
	defaultAddress: false,
};

/** The store where Giulia collects her orders. */
const store: Address = {
	...home,
	id: "8801203928093",
	label: "Bologna Indipendenza",
	phoneNumber: "+390510555124",
	line1: "Via dell'Indipendenza 26",
	line2: "",
	postalCode: "40121",
	defaultAddress: false,
	storeAddress: true,
	storeCode: "1024",
};

/**
 * Keeps the street of `home`, but serves for invoices only. Since it has the type "PRIVATE",
 * `checkAddress` finds a fault in a second invoice address of that type.
 */
const invoices: Address = {
	...home,
	id: "8801203945477",
	label: "",
	shippingAddress: false,
	billingAddress: true,
	defaultAddress: false,
	customerBillingType: "PRIVATE",
	fiscalCode: "FRRGLI86D57A944O",
	sdi: "0000000",
	gender: "FEMALE",
	birthDate: "1986-04-17T00:00:00+0000",
};

/** Counts from today, so that the cards never expire. */
const nextYears = (years: number) => String(new Date().getFullYear() + years);

/**
 * The years are worked out once, when the module loads: in 2030 this card would get 2032, the
 * other card 2031, and the loyalty card 31/12/2031. The billing address is picked from `home`
 * field by field, because here the country is an object with an `isocode`.
 */
const card: CreditCard = {
	cardPk: "8796421980202",
	favorite: true,
	nameOnCard: "Giulia",
	surnameOnCard: "Ferri",
	cardNumber: "************4444",
	expiryMonth: "09",
	expiryYear: nextYears(2),
	cardTypeCode: "002",
	billingAddress: {
		firstName: home.firstName,
		lastName: home.lastName,
		line1: home.line1,
		line2: home.line2,
		town: home.town,
		postalCode: home.postalCode,
		phoneNumber: home.phoneNumber,
		country: { isocode: home.country },
	},
};

/**
 * The surname and the billing address come from `card`. The spread is shallow, so both cards hold
 * the same `billingAddress` object, and `structuredClone` in `Customers` keeps it shared within
 * the clone: a change in place would show on both.
 */
const sharedCard: CreditCard = {
	...card,
	cardPk: "8796422012970",
	favorite: false,
	nameOnCard: "Paolo",
	cardNumber: "************1111",
	expiryMonth: "03",
	expiryYear: nextYears(1),
	cardTypeCode: "001",
};

/** An Italian customer with orders, addresses and saved cards. */
export const giulia: Customer = {
	password: "Girasole7",
	record: {
		PKConsumer: "10482233",
		customerId: "6d1f0c52-8a3e-4b7d-9f60-2c5e7a41b893",
		email: EMAIL,
		firstName: "Giulia",
		lastName: "Ferri",
		mobilePhone: "+39 347 555 0142",
		phoneNumber: "+39 051 555 0187",
		birthDate: "1986-04-17T00:00:00+0000",
		occupation: "employee",
		interests: ["travel", "cooking", "art"],
		favouriteStoreCodeList: ["1024", "1030"],
		newsletter: true,
		newsletterComfort: false,
		usePaypalToken: true,
		roles: ["customergroup"],
		line1: "Via Santo Stefano 41",
		line2: "",
		town: "Bologna",
		province: "BO",
		postalCode: "40125",
		country: "it",
	},
	addresses: [home, office, store, invoices],
	consents: consentsTo({
		QZ: { profiled: true, newsletter: true },
		MN: { profiled: false, newsletter: false },
	}),
	loyaltyCard: {
		number: "2049381755206",
		usablePoints: 1240,
		frozenPoints: 479,
		expiryDate: `31/12/${nextYears(1)}`,
	},
	creditCards: [card, sharedCard],
	isFastCheckout: true,
};
