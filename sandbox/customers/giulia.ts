import type { Customer } from "./customers";

/** An Italian who has shopped here for years. */
export const giulia: Customer = {
	password: "Girasole7",
	record: {
		PKConsumer: "10482233",
		customerId: "6d1f0c52-8a3e-4b7d-9f60-2c5e7a41b893",
		email: "giulia.ferri@calvory.example",
		firstName: "Giulia",
		lastName: "Ferri",
		mobilePhone: "+39 347 555 0142",
		phoneNumber: "+39 051 555 0187",
		birthDate: "1986-04-17T00:00:00Z",
		occupation: "employee",
		interests: ["travel", "cooking", "art"],
		favouriteStoreCodeList: [],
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
};
