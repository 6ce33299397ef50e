import { consentsTo } from "./brands";
import type { Customer } from "./Customer";

/** A customer who has closed her account. */
export const chiara: Customer = {
	password: "Arrivederci3",
	isClosed: true,
	record: {
		PKConsumer: "11730958",
		customerId: "0f4b6a1d-3c92-47e5-b8d0-94a2e6c7135f",
		email: "chiara.longo@calvory.example",
		firstName: "Chiara",
		lastName: "Longo",
		favouriteStoreCodeList: [],
	},
	addresses: [],
	consents: consentsTo({}),
	creditCards: [],
	isFastCheckout: null,
};
