import { formatMessageNumber, type NumberSymbols } from "./formatMessageNumber";

/** A number, or a text with a number in it. Screens pass both to messages. */
export type Count = number | string;

type PluralKeyword = "one" | "other";

/** The helpers that the messages of a language use. */
export interface Language {
	/** The form of a word that goes with the count. */
	plural(count: Count, one: string, other: string): string;
	/** The count as the language writes it: 1,000 or 1.000. */
	number(count: Count): string;
}

const commonSymbols = {
	nan: "NaN",
	plusSign: "+",
	minusSign: "-",
	infinity: "∞",
};
const pointForDecimals: NumberSymbols = {
	...commonSymbols,
	decimal: ".",
	group: ",",
};
const commaForDecimals: NumberSymbols = {
	...commonSymbols,
	decimal: ",",
	group: ".",
};

export const english = createLanguage(oneAsWritten, pointForDecimals);
export const italian = createLanguage(oneAsWritten, commaForDecimals);
export const spanish = createLanguage(oneAsValue, commaForDecimals);

/**
 * Removes the marks between the thousands of a number. Otherwise "1.000" and "1,000" would be read
 * as 1, and get the singular.
 */
export function ungrouped(count: Count): string {
	return String(count).replace(/\D(?=\d{3})/g, "");
}

function createLanguage(
	getPluralKeyword: (count: Count) => PluralKeyword,
	symbols: NumberSymbols,
): Language {
	return {
		plural: (count, one, other) =>
			getPluralKeyword(count) === "one" ? one : other,
		number: (count) => formatMessageNumber({ number: Number(count), symbols }),
	};
}

/** English and Italian say "1 product", but "1.0 products". */
function oneAsWritten(count: Count): PluralKeyword {
	const text = String(count);
	return Number.parseInt(text, 10) === 1 && !/\.\d/.test(text)
		? "one"
		: "other";
}

function oneAsValue(count: Count): PluralKeyword {
	return Number(count) === 1 ? "one" : "other";
}
