import context from "ambientbox";
import type { Backbone } from "modelbase";
import { isStrongPassword } from "../account/isStrongPassword";
import { l } from "../core/country/localizations";
import { validator } from "../core/helpers/validator";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { type Fault, isMissing, listFaults } from "../core/records/faults";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";

interface FidelityCardAttributes {
	/** The card's number, or "-" without a card. */
	code?: string | null;
	customerUsablePoints?: number | null;
	/** Not yet confirmed. */
	customerFrozenPoints?: number | null;
	pointsLeftToNextStep?: number | null;
	fidelityCardStatusDisplay?: string | null;
	fidelityCardExpiryDate?: string | null;
	/** What a card from a store is recognised by. */
	fidelityCardNumber?: string;
	firstName?: string;
	lastName?: string;
	email?: string;
	mobilePhone?: string;
	/** Under which the shop knows the holder of a card that it has recognised. */
	PKConsumer?: string;
}

/** What can be asked for a card, and whether the card itself is sent. */
const ACTIONS: Record<
	string,
	{ method: SyncMethod; endpoint: string; attrs?: Record<string, unknown> }
> = {
	check: { method: "create", endpoint: "check" },
	new: { method: "create", endpoint: "new", attrs: {} },
	renew: { method: "patch", endpoint: "change", attrs: {} },
};

/** The customer's loyalty card. It is new as long as nobody knows of one. */
export default class FidelityCard extends CoreModel<FidelityCardAttributes> {
	/** How far somebody has come who registers with a card from a store: its number, */
	static readonly FIDELITY_ASK_STEP_1 = 0;
	/** what else could tell that it is hers, */
	static readonly FIDELITY_ASK_STEP_2 = 1;
	/** and that it is. */
	static readonly FIDELITY_ASK_STEP_3 = 2;
	#reading: JQueryXHR | undefined;

	override get idAttribute(): string {
		return "code";
	}

	/** Without a number, the shop looks for the card by its holder. */
	override url(): string {
		return this.composeUrl(this.isNew() ? "check_pk" : this.get("code"));
	}

	/** Where one of the things is that the shop does with the cards of its customers. */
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

	/** An answer from before the card was replaced would show the old one at the till. */
	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		const action = ACTIONS[options.customAction ?? ""];
		if (!action) return super.sync(method, model, options);
		this.#reading?.abort();
		const { endpoint, method: actionMethod, ...sent } = action;
		const url = this.composeUrl(endpoint);
		return super.sync(actionMethod, model, { ...options, ...sent, url });
	}

	/** Some answers have the number under another name. */
	override parse(answer: Attributes, options?: unknown): Attributes {
		const record = super.parse(answer, options);
		const { fidelityCardNumber, ...rest } = record;
		if (!fidelityCardNumber || rest.code) return record;
		return { ...rest, code: fidelityCardNumber };
	}

	/** What is missing to recognise a card from a store. */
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
}

/** One of the two will do. */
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
