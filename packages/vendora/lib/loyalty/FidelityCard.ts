import context from "ambientbox";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";

export interface FidelityCardAttributes {
	/** The card's number, or "-" without a card. */
	code?: string;
	customerUsablePoints?: number;
	/** Not yet confirmed. */
	customerFrozenPoints?: number;
	pointsLeftToNextStep?: number;
	fidelityCardStatusDisplay?: string;
	fidelityCardExpiryDate?: string;
}

/** The customer's loyalty card. It is new as long as nobody knows of one. */
export default class FidelityCard extends CoreModel<FidelityCardAttributes> {
	override get idAttribute(): string {
		return "code";
	}

	/** Without a number, the shop looks for the card by its holder. */
	override url(): string {
		const base = this.composeBaseURL() + path`/users/${getUserId()}/fidelity`;
		return base + path`/${this.isNew() ? "check_pk" : this.get("code")}`;
	}

	override params(): Record<string, unknown> {
		return context.user ? { pk_consumer: context.user.id } : {};
	}

	/** Some answers have the number under another name. */
	override parse(answer: Attributes, options?: unknown): Attributes {
		const record = super.parse(answer, options);
		const { fidelityCardNumber, ...rest } = record;
		if (!fidelityCardNumber || rest.code) return record;
		return { ...rest, code: fidelityCardNumber };
	}

	override isNew(): boolean {
		const { code = "-" } = this.attributes;
		return !code || code === "-";
	}

	isAssociatedToUser(): boolean {
		return !this.isNew();
	}
}
