import { toDigits } from "../../core/helpers/rewriteInput";
import { guessCardType } from "../cardTypes";

const USUAL_GAPS = [4, 8, 12];
const USUAL_LENGTH = 16;
const LONGEST_NUMBER = 19;
const DATE_DIGITS = 6;

/** "3782 822463 10005": in the groups that stand on the card itself. */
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

/** Whether it has as many digits as nearly all cards of its kind. */
export function isWholeNumber(text: string): boolean {
	const digits = toDigits(text);
	const { lengths = [] } = guessCardType(digits) ?? {};
	const length = lengths.includes(USUAL_LENGTH) ? USUAL_LENGTH : lengths[0];
	return digits.length === length;
}

/** "09-2028". No month begins with a 9, so that it's the whole of one. */
export function formatExpiry(text: string): string {
	const typed = toDigits(text);
	const digits = /^[2-9]/.test(typed) ? `0${typed}` : typed;
	const year = digits.slice(2, DATE_DIGITS);
	return year ? `${digits.slice(0, 2)}-${year}` : digits;
}

/** Many cards name but the last two digits of the year. */
export function completeExpiry(text: string): string {
	return formatExpiry(text).replace(/^(\d\d)-(\d\d)$/, "$1-20$2");
}
