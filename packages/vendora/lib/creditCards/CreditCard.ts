import { create } from "classbin";
import CoreModel from "../core/records/CoreModel";
import type { FieldFault } from "../core/records/faults";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";

export interface CreditCardAttributes {
	cardPk?: string;
	/** Whether fast checkout pays with this card. */
	favorite?: boolean;
	nameOnCard?: string;
	surnameOnCard?: string;
	/** Comes back from the shop with most of its digits masked. */
	cardNumber?: string;
	/** "MM" and "YYYY". */
	expiryMonth?: string;
	expiryYear?: string;
	/** The card gateway's code for the type of the card; null when the type is unknown. */
	cardTypeCode?: string | null;
	/** The security code, only of a card that is about to be saved. */
	issueNumber?: string;
	/** The address that the card's bills are sent to. */
	billingAddress?: CardAddress;
}

/** An address with the card gateway's names for the fields. */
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

/** A card that the shop saves for later purchases. */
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

	/** Only the choice of the favourite can change after a card was saved. */
	override sync(
		method: SyncMethod,
		model: this,
		options?: SyncOptions,
	): JQueryXHR {
		if (method !== "update") return super.sync(method, model, options);
		const attrs = { favorite: this.isFavorite() };
		return super.sync("patch", model, { ...options, attrs });
	}

	/**
	 * Checks a new card by the same rules as a card that pays at once. The faults name the fields
	 * of the form.
	 */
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
