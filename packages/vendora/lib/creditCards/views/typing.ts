import { toDigits } from "../../core/helpers/rewriteInput";
import { guessCardType } from "../cardTypes";

const USUAL_GAPS = [4, 8, 12];
const USUAL_LENGTH = 16;
const LONGEST_NUMBER = 19;
const DATE_DIGITS = 6;

/** "3782 822463 10005": in the same groups as on the card. */
export function formatCardNumber(text: string): string {
	const digits = toDigits(text);
	const { gaps = USUAL_GAPS, lengths = [LONGEST_NUMBER] } =
		guessCardType(digits) ?? {};
	const ends = [...gaps, Math.max(...lengths)];
	return ends
		.map((end, index) => digits.slice(ends[index - 1] ?? 0, end))
		.filter(Boolean)
		.join(" ");
}

/** Whether the number has the usual length for its type of card. */
export function isWholeNumber(text: string): boolean {
	const digits = toDigits(text);
	const { lengths = [] } = guessCardType(digits) ?? {};
	const length = lengths.includes(USUAL_LENGTH) ? USUAL_LENGTH : lengths[0];
	return digits.length === length;
}

/** "09-2028". A month that begins with a digit from 2 to 9 gets its zero. */
export function formatExpiry(text: string): string {
	const typed = toDigits(text);
	const digits = /^[2-9]/.test(typed) ? `0${typed}` : typed;
	const year = digits.slice(2, DATE_DIGITS);
	return year ? `${digits.slice(0, 2)}-${year}` : digits;
}

/** Completes a year of two digits, as it stands on many cards. */
export function completeExpiry(text: string): string {
	return formatExpiry(text).replace(/^(\d\d)-(\d\d)$/, "$1-20$2");
}
