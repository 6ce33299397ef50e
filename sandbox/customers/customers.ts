import { giulia } from "./giulia";
import { marta } from "./marta";

/** The customer's record as the commerce back end gives it. */
export interface CustomerRecord {
	PKConsumer: string;
	/** What the live database and the order confirmations know the customer by. */
	customerId: string;
	email: string;
	firstName: string;
	lastName: string;
	[field: string]: unknown;
}

export interface Customer {
	password: string;
	record: CustomerRecord;
}

/** Who has an account in the shop. */
export class Customers {
	#customers = structuredClone([giulia, marta]);

	/** People write their address with capitals or without. */
	find(email: unknown): Customer | undefined {
		const wanted = String(email).toLowerCase();
		return this.#customers.find(({ record }) => record.email === wanted);
	}
}
