import { Refusal } from "../http/failure";
import type { Customer } from "./Customer";
import { chiara } from "./chiara";
import { giulia } from "./giulia";
import { type CardHolder, cardHolders } from "./loyaltyCards";
import { marta } from "./marta";
import { sara } from "./sara";

/** The customers with an account, and the people who only have a loyalty card. */
export class Customers {
	#customers = structuredClone([giulia, marta, sara, chiara]);
	#cardHolders = structuredClone(cardHolders);

	/** Ignores capitals and spaces in the email address. */
	find(email: unknown): Customer | undefined {
		const wanted = plain(email);
		return this.#customers.find(({ record }) => record.email === wanted);
	}

	/** Finds a customer by email address. Throws unless the caller is this customer. */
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

	/** The number of the card isn't enough: the name, the email address or the phone must match, too. */
	findCardHolder(claim: Record<string, unknown>): CardHolder | undefined {
		const fits = (known: string, claimed: unknown) =>
			plain(known) === plain(claimed);
		return this.#cardHolders.find(
			({ card, firstName, lastName, email, mobilePhone }) =>
				card.number === claim.fidelityCardNumber &&
				((fits(firstName, claim.firstName) && fits(lastName, claim.lastName)) ||
					fits(email, claim.email) ||
					fits(withoutPrefix(mobilePhone), withoutPrefix(claim.mobilePhone))),
		);
	}

	/** A card holder who registers keeps the same `PKConsumer`, and then counts as a customer only. */
	add(customer: Customer): void {
		const { PKConsumer } = customer.record;
		this.#customers.push(customer);
		this.#cardHolders = this.#cardHolders.filter(
			(holder) => holder.PKConsumer !== PKConsumer,
		);
	}
}

/** A phone number in Italy can be written with the country's prefix. */
function withoutPrefix(phone: unknown): string {
	return plain(phone).replace(/^(\+|00)39/, "");
}

function plain(text: unknown): string {
	return String(text ?? "")
		.replace(/\s/g, "")
		.toLowerCase();
}
