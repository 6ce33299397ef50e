import { toDigits } from "../../core/helpers/rewriteInput";
import { guessCardType } from "../cardTypes";

const GROUP_ENDS = [4, 8, 12];
const USUAL_LENGTH = 16;
const LONGEST_NUMBER = 19;
const DATE_DIGITS = 6;

/** Writes the number in the same groups as on the card, such as "3782 822463 10005". */
export function formatCardNumber(text: string): string {
	const digits = toDigits(text);
	const { gaps = GROUP_ENDS, lengths = [LONGEST_NUMBER] } =
		guessCardType(digits) ?? {};
	const ends = [...gaps, Math.max(...lengths)];
	return ends
		.map((end, index) => digits.slice(ends[index - 1] ?? 0, end))
		.filter(Boolean)
		.join(" ");
}

/**
 * Whether the number has the usual length for its type of card: four groups of four digits,
 * or the shortest length of a type with other groups.
 */
export function isWholeNumber(text: string): boolean {
	const digits = toDigits(text);
	const { gaps = [], lengths = [] } = guessCardType(digits) ?? {};
	const isUsual =
		gaps.length === GROUP_ENDS.length && lengths.includes(USUAL_LENGTH);
	return digits.length === (isUsual ? USUAL_LENGTH : lengths[0]);
}

/**
 * Writes an expiry date as "09-2028". A month of one digit gets a zero before it: "9" at once,
 * but "1" only when the customer types "/" after it.
 */
export function formatExpiry(text: string): string {
	const typed = toDigits(text);
	const isShortMonth = /^([2-9]|\d\D)/.test(text.trim());
	const digits = isShortMonth ? `0${typed}` : typed;
	const year = digits.slice(2, DATE_DIGITS);
	return year ? `${digits.slice(0, 2)}-${year}` : digits;
}

/** Completes a year of two digits, as it stands on many cards. */
export function completeExpiry(text: string): string {
	return formatExpiry(text).replace(/^(\d\d)-(\d\d)$/, "$1-20$2");
}
