import isEmail from "validator/es/lib/isEmail";
import isHexColor from "validator/es/lib/isHexColor";

/**
 * The weights of the letters A to Z in the odd places of a fiscal code. The digits 0 to 9 have
 * the same weights as A to J.
 */
const ODD_PLACES = [
	1, 0, 5, 7, 9, 13, 15, 17, 19, 21, 2, 4, 18, 20, 11, 3, 6, 8, 12, 14, 16, 10,
	22, 25, 24, 23,
];

const A = 65;

/** The checks that forms make of a text. */
export const validator = {
	isEmail,
	isHexColor,

	isAlphanumeric(text: string): boolean {
		return /^[a-z\d]+$/i.test(text);
	},

	isNumeric(text: string): boolean {
		return /^\d+$/.test(text);
	},

	/** Checks an Italian fiscal code by its last letter. An empty text gives an empty text. */
	isTaxCode(text: string): boolean | "" {
		if (text === "") return "";
		const code = text.toUpperCase();
		if (!/^[\dA-Z]{16}$/.test(code)) return false;
		const total = sum(Array.from(code.slice(0, -1), toPlace), (place, index) =>
			index % 2 === 0 ? (ODD_PLACES[place] ?? 0) : place,
		);
		return code.endsWith(String.fromCharCode(A + (total % 26)));
	},

	/** Checks an Italian VAT number by its last digit. An empty text gives an empty text. */
	isVatCode(text: string): boolean | "" {
		if (text === "") return "";
		if (!/^\d{11}$/.test(text)) return false;
		const total = sum(Array.from(text.slice(0, -1), Number), (digit, index) => {
			if (index % 2 === 0) return digit;
			return digit * 2 > 9 ? digit * 2 - 9 : digit * 2;
		});
		return text.endsWith(String((10 - (total % 10)) % 10));
	},
};

/** A digit by its value, a letter by its place in the alphabet, both from 0. */
function toPlace(character: string): number {
	const value = Number.parseInt(character, 36);
	return value < 10 ? value : value - 10;
}

function sum(
	values: number[],
	weigh: (value: number, index: number) => number,
): number {
	return values.reduce((total, value, index) => total + weigh(value, index), 0);
}
