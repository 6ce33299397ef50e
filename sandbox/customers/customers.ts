import { Refusal } from "../http/failure";
import { giulia } from "./giulia";
import { marta } from "./marta";

/** The customer's record as the commerce back end gives it. */
export interface CustomerRecord {
	/** What the live database knows the customer by. */
	PKConsumer: string;
	/** What the order confirmations and the search service know the customer by. */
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

	/** The customer of that address, for nobody but the customer. */
	open(email: string, caller: string | undefined): Customer {
		const customer = this.find(email);
		if (!customer || customer.record.email !== caller)
			throw new Refusal(403, {
				type: "ForbiddenError",
				reason: "invalid",
				message: "Only the customer may ask for this",
				subject: "email",
			});
		return customer;
	}
}
