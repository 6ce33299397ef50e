import { consentsTo } from "./brands";
import type { Customer } from "./Customer";

/** A customer who edits the content pages, and sees them before other customers do. */
export const sara: Customer = {
	password: "Redazione4",
	record: {
		PKConsumer: "10073516",
		customerId: "e81c5b37-06da-4f92-a7c4-3d5b90f1e268",
		email: "sara.conti@calvory.example",
		firstName: "Sara",
		lastName: "Conti",
		mobilePhone: "+39 340 555 0126",
		interests: ["fashion"],
		favouriteStoreCodeList: [],
		newsletter: false,
		newsletterComfort: true,
		roles: ["customergroup", "appb2cqagroup"],
	},
	addresses: [],
	consents: consentsTo({ QZ: { profiled: false, newsletter: false } }),
	creditCards: [],
	isFastCheckout: false,
};
