import CoreModel from "../core/records/CoreModel";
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
	cardTypeCode?: string | null;
}

/** A card that the shop keeps for the customer's next purchases. */
export default class CreditCard extends CoreModel<CreditCardAttributes> {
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

	isFavorite(): boolean {
		return this.get("favorite") === true;
	}
}
