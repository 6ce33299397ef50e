import context from "ambientbox";
import type { Backbone } from "modelbase";
import { isStrongPassword } from "../account/isStrongPassword";
import { l } from "../core/country/localizations";
import { validator } from "../core/helpers/validator";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { type Fault, isMissing, listFaults } from "../core/records/faults";
import { answerIfGone } from "../core/requests/answerIfGone";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";

interface FidelityCardAttributes {
	/** The card's number, or "-" without a card. */
	code?: string | null;
	customerUsablePoints?: number | null;
	/** Points that are still to be confirmed. */
	customerFrozenPoints?: number | null;
	pointsLeftToNextStep?: number | null;
	fidelityCardStatusDisplay?: string | null;
	fidelityCardExpiryDate?: string | null;
	/** These fields identify a card that was given out in a store. */
	fidelityCardNumber?: string;
	firstName?: string;
	lastName?: string;
	email?: string;
	mobilePhone?: string;
	/** The shop's own number for the holder of the card. */
	PKConsumer?: string;
}

/** The endpoint that looks for the card of a customer. */
export const SEARCH = "check_pk";

/** The actions for `customAction`. An action with `attrs` sends these values instead of the card. */
const ACTIONS: Record<
	string,
	{ method: SyncMethod; endpoint: string; attrs?: Record<string, unknown> }
> = {
	check: { method: "create", endpoint: "check" },
	new: { method: "create", endpoint: "new", attrs: {} },
	renew: { method: "patch", endpoint: "change", attrs: {} },
};

/** The customer's loyalty card. It counts as new until it has a number. */
export default class FidelityCard extends CoreModel<FidelityCardAttributes> {
	/**
	 * The steps of a registration with a card from a store. In the first step, the shop needs
	 * the card's number and the name.
	 */
	static readonly FIDELITY_ASK_STEP_1 = 0;
	/** In the second step, the shop also needs an email address or a phone number. */
	static readonly FIDELITY_ASK_STEP_2 = 1;
	/** In the third step, the shop has recognised the card. */
	static readonly FIDELITY_ASK_STEP_3 = 2;
	#reading: JQueryXHR | undefined;

	override get idAttribute(): string {
		return "code";
	}

	/** As long as the card has no number, the shop looks for it by its holder. */
	override url(): string {
		return this.composeUrl(this.isNew() ? SEARCH : this.get("code"));
	}

	/** The URL of one card, or of an action such as "check_pk". */
	composeUrl(name?: string | null): string {
		return this.composeBaseURL() + path`/users/${getUserId()}/fidelity/${name}`;
	}

	override params(): Record<string, unknown> {
		return context.user ? { pk_consumer: context.user.id } : {};
	}

	override fetch(options?: Backbone.ModelFetchOptions): JQueryXHR {
		this.#reading = super.fetch(options);
		return this.#reading;
	}

	/** Stops a running read before the card is replaced. Its answer would bring back the old number. */
	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		const action = ACTIONS[options.customAction ?? ""];
		if (!action) return this.#syncCard(method, model, options);
		this.#reading?.abort();
		const { endpoint, method: actionMethod, ...sent } = action;
		const url = this.composeUrl(endpoint);
		return super.sync(actionMethod, model, { ...options, ...sent, url });
	}

	/**
	 * Some answers name the number `fidelityCardNumber` instead of `code`. It is always kept as a
	 * text, because a different number means that the card was replaced.
	 */
	override parse(answer: Attributes, options?: unknown): Attributes {
		const record = super.parse(answer, options);
		const { fidelityCardNumber, code, ...rest } = record;
		if (code) return { ...record, code: String(code) };
		if (fidelityCardNumber)
			return { ...rest, code: String(fidelityCardNumber) };
		return record;
	}

	/** Names the fields that are missing to recognise a card from a store. */
	override validate(
		card: FidelityCardAttributes,
		{ fidelityAskStep }: { fidelityAskStep?: number } = {},
	) {
		const { firstName, lastName, fidelityCardNumber } = card;
		const asksMore = fidelityAskStep === FidelityCard.FIDELITY_ASK_STEP_2;
		return listFaults(
			isMissing(firstName) && [
				"firstName",
				l("FIDELITY->ERROR_FIRSTNAME_MANDATORY"),
			],
			isMissing(lastName) && [
				"lastName",
				l("FIDELITY->ERROR_LASTNAME_MANDATORY"),
			],
			isMissing(fidelityCardNumber) && [
				"fidelityCardNumber",
				l("FIDELITY->ERROR_FIDELITY_CARD_NUMBER_MANDATORY"),
			],
			...(asksMore ? checkContact(card) : []),
		);
	}

	validatePassword(text?: string): boolean {
		return isStrongPassword(text);
	}

	override isNew(): boolean {
		const { code } = this.attributes;
		return !code || code === "-";
	}

	isAssociatedToUser(): boolean {
		return !this.isNew();
	}

	/** When the shop looks for the customer's card, it may answer 404 because there is none. */
	#syncCard(method: SyncMethod, model: this, options: SyncOptions): JQueryXHR {
		const { url = this.url() } = options;
		const isSearch = url.endsWith(SEARCH);
		const request = isSearch ? answerIfGone(options, { code: "-" }) : options;
		return super.sync(method, model, request);
	}
}

/** Either an email address or a phone number is enough. */
function checkContact({ email, mobilePhone }: FidelityCardAttributes): Fault[] {
	const isEmailMissing = isMissing(email);
	if (isEmailMissing && isMissing(mobilePhone)) {
		const message = l("FIDELITY->ERROR_EMAIL_OR_PHONE_MANDATORY");
		return [
			["email", message],
			["mobilePhone", message],
		];
	}
	const isInvalid = !isEmailMissing && !validator.isEmail(String(email));
	return [isInvalid && ["email", l("FIDELITY->ERROR_EMAIL_INVALID")]];
}
