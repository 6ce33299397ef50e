/*
 * Holds the data of a gift card, picks the address for each request about it, and checks its
 * fields. Both the request and the check depend on an action given in the options: sync reads
 * `customAction`, while validate reads `action`. A caller that checks and then sends must
 * therefore name the action twice. Requests without a special action go to the general address of
 * gift cards.
 */
import { cartUrl } from "../cart/cartUrl";
import type { CartAtShop } from "../cart/Purchase";
import {
	getGiftcardMaxFreeAmount,
	getGiftcardMinFreeAmount,
} from "../core/country/countryRecord";
import { l } from "../core/country/localizations";
import { formatMoney } from "../core/helpers/currency";
import type { Money } from "../core/helpers/money";
import CoreModel from "../core/records/CoreModel";
import {
	checkEmail,
	type Fault,
	type FieldFault,
	isMissing,
	listFaults,
} from "../core/records/faults";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";

interface GiftCardAttributes {
	code?: string;
	/** The amount that the card was bought with. The form for a new card has a number. */
	amount?: Money | number;
	/** The amount that is left on the card. */
	amountLeft?: Money;
	issueDate?: string;
	expireDate?: string;

	totalAvailable?: Money;
	addedDate?: string;
	expiryDate?: string;
	locked?: boolean;

	/** Only the form for a new card has these. */
	nameFrom?: string;
	nameTo?: string;
	email?: string;
	emailCheck?: string;
}

type GiftCardOptions = SyncOptions & {
	/** For a removal: the cart that the gift card no longer pays for. */
	cart?: CartAtShop;
};

/** A gift card that the customer buys, checks or pays with. */
export default class GiftCard extends CoreModel<GiftCardAttributes> {
	static readonly GIFTCARD_ACTION_BUY = "buy";
	static readonly GIFTCARD_ACTION_CHECK = "check";
	static readonly GIFTCARD_ACTION_PAY = "pay";
	static readonly GIFTCARD_ACTION_REMOVE = "remove";

	/**
	 * The code takes the place of an id, so a card with an empty code has no usable identity yet.
	 */
	override get idAttribute(): string {
		return "code";
	}

	override get contentNames(): string[] {
		return ["amountLeft"];
	}

	override url(): string {
		return `${this.composeBaseURL()}/giftcards`;
	}

	override defaults(): GiftCardAttributes {
		return {
			code: "",
			amount: { currencyIso: "EUR", value: 25 },
			totalAvailable: { currencyIso: "EUR", value: 0 },
			addedDate: "",
			expiryDate: "",
			locked: false,
		};
	}

	override sync(
		method: SyncMethod,
		model: this,
		options: GiftCardOptions = {},
	): JQueryXHR {
		const code = this.get("code");
		const { customAction, cart } = options;
		// An arrow function, because `super` is not available in an ordinary inner function. The
		// url comes after the copied options, so it wins over one from the caller. The request is
		// a "read" whatever method was asked for.
		const read = (url: string) =>
			super.sync("read", model, { ...options, url });
		if (customAction === GiftCard.GIFTCARD_ACTION_BUY)
			return read(`${this.url()}/buy`);
		if (customAction === GiftCard.GIFTCARD_ACTION_CHECK) {
			const card = path`/users/${getUserId()}/giftcards/${code}`;
			return read(this.composeBaseURL() + card);
		}
		// A removal is recognised by its method and not by an action. It goes to the address of
		// the card within a cart, so that the card is taken off that cart.
		if (method !== "delete") return super.sync(method, model, options);
		const url = cartUrl(cart?.getCode()) + path`/giftcards/${code}`;
		return super.sync(method, model, { ...options, url });
	}

	/** The option `action` decides which fields are checked. */
	override validate(
		card: GiftCardAttributes,
		options: { action?: string } = {},
	): FieldFault[] | undefined {
		switch (options.action) {
			case GiftCard.GIFTCARD_ACTION_BUY:
				return listFaults(...checkAmount(card), ...checkPeople(card));
			case GiftCard.GIFTCARD_ACTION_CHECK:
			case GiftCard.GIFTCARD_ACTION_PAY:
				return listFaults(
					isMissing(card.code) && ["code", l("GIFTCARD->ERROR_CODE_MANDATORY")],
				);
			// A check without an action passes, so a card can be filled step by step without
			// faults.
			default:
				return undefined;
		}
	}
}

/**
 * Expects a plain number. A Money object, such as the default amount, becomes NaN here and fails
 * all three checks, so the form's number must be set before a purchase is checked.
 */
function checkAmount(card: GiftCardAttributes): Fault[] {
	const amount = Number(card.amount ?? 0);
	const min = getGiftcardMinFreeAmount();
	const max = getGiftcardMaxFreeAmount();
	// A missing minimum counts as 0, and a missing maximum as the amount itself, which means no
	// upper limit. With a maximum of 1000, 1000 passes and 1001 does not.
	const isOffered = amount >= (min ?? 0) && amount <= (max ?? amount);
	const write = (limit: number | null) => formatMoney(limit, { precision: 0 });
	const range = { min: write(min), max: write(max) };
	// A check that passes leaves false in the list. Several can fail at once for the same field.
	return [
		!amount && ["amountText", l("GIFTCARD->ERROR_AMOUNT_MANDATORY")],
		amount % 1 !== 0 && ["amountText", l("GIFTCARD->ERROR_AMOUNT_NO_DECIMAL")],
		!isOffered && ["amountText", l("GIFTCARD->ERROR_AMOUNT_INVALID", range)],
	];
}

/**
 * The repeated email gives at most one fault: if it is missing, it is not compared as well. The
 * comparison is exact, so a difference in capitals is a fault too.
 */
function checkPeople(card: GiftCardAttributes): Fault[] {
	const { nameFrom, nameTo, email = "", emailCheck = "" } = card;
	return [
		isMissing(nameFrom) && ["nameFrom", l("GIFTCARD->ERROR_FROM_MANDATORY")],
		isMissing(nameTo) && ["nameTo", l("GIFTCARD->ERROR_TO_MANDATORY")],
		checkEmail(
			email,
			l("GIFTCARD->ERROR_EMAIL_MANDATORY"),
			l("GIFTCARD->ERROR_EMAIL_INVALID"),
		),
		isMissing(emailCheck)
			? ["emailCheck", l("GIFTCARD->ERROR_EMAIL_CONFIRMATION_MANDATORY")]
			: emailCheck !== email && [
					"emailCheck",
					l("GIFTCARD->ERROR_EMAIL_CONFIRMATION_INVALID"),
				],
	];
}
