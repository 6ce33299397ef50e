import { create } from "classbin";
import CoreModel from "../core/records/CoreModel";
import type { FieldFault } from "../core/records/faults";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";

export interface CreditCardAttributes {
	cardPk?: string;
	/** Whether it pays when nobody chooses. */
	favorite?: boolean;
	nameOnCard?: string;
	surnameOnCard?: string;
	/** Masked, once the shop has saved it. */
	cardNumber?: string;
	/** "MM" and "YYYY". */
	expiryMonth?: string;
	expiryYear?: string;
	/** The card gateway's code; null when it's unclear. */
	cardTypeCode?: string | null;
	/** The security code, only of a card that is about to be saved. */
	issueNumber?: string;
	/** Where its bills go. */
	billingAddress?: CardAddress;
}

/** As the card gateway writes it. */
export interface CardAddress {
	title?: string;
	firstName?: string;
	lastName?: string;
	firstNameKana?: string;
	lastNameKana?: string;
	line1?: string;
	line2?: string;
	town?: string;
	postalCode?: string;
	phoneNumber?: string;
	region?: { isocode?: string };
	country?: { isocode?: string };
}

/** A card that the shop keeps for the customer's next purchases. */
export default class CreditCard<
	T extends CreditCardAttributes = CreditCardAttributes,
> extends CoreModel<T> {
	override get idAttribute(): string {
		return "cardPk";
	}

	override url(): string {
		const base = this.composeBaseURL() + path`/users/${getUserId()}/creditcard`;
		return this.isNew() ? base : base + path`/${this.id}`;
	}

	/** Of a card that is saved, nothing but this can change. */
	override sync(
		method: SyncMethod,
		model: this,
		options?: SyncOptions,
	): JQueryXHR {
		if (method !== "update") return super.sync(method, model, options);
		const attrs = { favorite: this.isFavorite() };
		return super.sync("patch", model, { ...options, attrs });
	}

	/** A new card must hold what any card needs that pays. The faults name the form's fields. */
	override validate(card: CreditCardAttributes): FieldFault[] | undefined {
		if (!this.isNew()) return undefined;
		const { expiryMonth = "", expiryYear = "" } = card;
		const isDated = expiryMonth || expiryYear;
		const entry = create("CreditCardCyberSource", {
			bill_to_forename: card.nameOnCard,
			bill_to_surname: card.surnameOnCard,
			card_number: card.cardNumber,
			card_expiry_date: isDated && `${expiryMonth}-${expiryYear}`,
			card_cvn: card.issueNumber,
		});
		return entry.validate(entry.attributes);
	}

	isFavorite(): boolean {
		return this.get("favorite") === true;
	}
}
