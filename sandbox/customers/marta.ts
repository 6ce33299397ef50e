import { consentsTo } from "./brands";
import type { Customer } from "./Customer";

/** A customer who has just registered, and has bought nothing yet. */
export const marta: Customer = {
	password: "Benvenuta1",
	record: {
		PKConsumer: "20917745",
		customerId: "c2a97e14-5b06-4d38-8e1f-70d3b9f6a425",
		email: "marta.rinaldi@calvory.example",
		firstName: "Marta",
		lastName: "Rinaldi",
		mobilePhone: "+39 333 555 0119",
		interests: [],
		favouriteStoreCodeList: [],
		newsletter: false,
		newsletterComfort: false,
		roles: ["customergroup"],
	},
	addresses: [],
	consents: consentsTo({}),
	creditCards: [],
	isFastCheckout: null,
};
