import { Refusal } from "../http/failure";
import type { Customer } from "./Customer";
import { chiara } from "./chiara";
import { giulia } from "./giulia";
import { type CardHolder, cardHolders } from "./loyaltyCards";
import { marta } from "./marta";
import { sara } from "./sara";

/** Who has an account in the shop, and who has at least a loyalty card. */
export class Customers {
	#customers = structuredClone([giulia, marta, sara, chiara]);
	#cardHolders = structuredClone(cardHolders);

	/** People write their address with capitals or without. */
	find(email: unknown): Customer | undefined {
		const wanted = plain(email);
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

	/** The card's number alone proves nothing: the name must fit, the address or the phone. */
	findCardHolder(claim: Record<string, unknown>): CardHolder | undefined {
		const fits = (known: string, claimed: unknown) =>
			plain(known) === plain(claimed);
		return this.#cardHolders.find(
			({ card, firstName, lastName, email, mobilePhone }) =>
				card.number === plain(claim.fidelityCardNumber) &&
				((fits(firstName, claim.firstName) && fits(lastName, claim.lastName)) ||
					fits(email, claim.email) ||
					fits(mobilePhone, claim.mobilePhone)),
		);
	}

	/** Who registers with a card that came from a store goes on under the same key. */
	add(customer: Customer): void {
		const { PKConsumer } = customer.record;
		this.#customers.push(customer);
		this.#cardHolders = this.#cardHolders.filter(
			(holder) => holder.PKConsumer !== PKConsumer,
		);
	}
}

function plain(text: unknown): string {
	return String(text ?? "")
		.replace(/\s/g, "")
		.toLowerCase();
}
