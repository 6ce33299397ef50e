import isLuhnNumber from "validator/es/lib/isLuhnNumber";
import { l } from "../core/country/localizations";
import dayjs from "../core/helpers/dates";
import {
	type Fault,
	type FieldFault,
	isMissing,
	listFaults,
} from "../core/records/faults";
import CreditCard, { type CreditCardAttributes } from "./CreditCard";
import { findCardType, toGatewayCode } from "./cardTypes";

/** A typed card, with the card gateway's names for the fields. */
export interface CardEntry {
	bill_to_forename?: string;
	bill_to_surname?: string;
	/** Only digits. */
	card_number?: string;
	/** "MM-YYYY". */
	card_expiry_date?: string;
	/** The security code. */
	card_cvn?: string;
	/** The gateway's code for the type of the card; null when the type is unknown. */
	card_type?: string | null;
}

const SHORTEST_NUMBER = 12;
/** No card is valid for longer. A later year is a slip, such as 2812. */
const LONGEST_VALIDITY_YEARS = 50;

/** A card that pays once. It is sent to the card gateway alone, and stored nowhere. */
export default class CreditCardCyberSource extends CreditCard<
	CreditCardAttributes & CardEntry
> {
	override toJSON(): Required<CardEntry> {
		const entry = this.attributes;
		return {
			bill_to_forename: entry.bill_to_forename ?? "",
			bill_to_surname: entry.bill_to_surname ?? "",
			card_number: entry.card_number ?? "",
			card_expiry_date: entry.card_expiry_date ?? "",
			card_cvn: entry.card_cvn ?? "",
			card_type: entry.card_type ?? "",
		};
	}

	override validate(
		entry: CardEntry & CreditCardAttributes,
	): FieldFault[] | undefined {
		return listFaults(
			checkNumber(entry.card_number),
			isMissing(entry.bill_to_forename) && [
				"bill_to_forename",
				l("CREDIT_CARD->MISSING_CARD_HOLDER_FORENAME"),
			],
			isMissing(entry.bill_to_surname) && [
				"bill_to_surname",
				l("CREDIT_CARD->MISSING_CARD_HOLDER_SURNAME"),
			],
			checkExpiry(entry.card_expiry_date),
			!isSecurityCode(entry) && ["card_cvn", l("CREDIT_CARD->MISSING_CVC")],
		);
	}
}

function checkNumber(number = ""): Fault {
	const fault = (text: string): Fault => ["card_number", text];
	if (isMissing(number)) return fault(l("CREDIT_CARD->MISSING_CARD_NUMBER"));
	const type = findCardType(number);
	const isComplete = type
		? type.lengths.includes(number.length)
		: number.length >= SHORTEST_NUMBER;
	if (!isComplete || !isLuhnNumber(number))
		return fault(l("CREDIT_CARD->INVALID_CARD_NUMBER"));
	const isAccepted = !type || toGatewayCode(type) !== null;
	return (
		!isAccepted && fault(l("CREDIT_CARD->MISSING_CARD_NUMBER_NOT_AVAILABLE"))
	);
}

/** A card is valid to the end of its month. */
function checkExpiry(date = ""): Fault {
	const fault = (text: string): Fault => ["card_expiry_date", text];
	if (isMissing(date)) return fault(l("CREDIT_CARD->MISSING_EXPIRATION_DATE"));
	const [, month, year] = /^(0[1-9]|1[0-2])-(\d{4})$/.exec(date) ?? [];
	const isValid =
		month &&
		!dayjs().isAfter(`${year}-${month}-01`, "month") &&
		Number(year) <= dayjs().year() + LONGEST_VALIDITY_YEARS;
	return !isValid && fault(l("CREDIT_CARD->INVALID_EXPIRATION_DATE"));
}

function isSecurityCode({ card_cvn = "", card_number = "" }: CardEntry) {
	const size = findCardType(card_number)?.code.size;
	return /^\d{3,4}$/.test(card_cvn) && (!size || card_cvn.length === size);
}
