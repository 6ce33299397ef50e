import { getLanguage } from "../country/currentLanguage";

/** Codes of the product data for an article that comes in one size only. */
const UNIQUE_SIZES = new Set(["-", "U", "UNI", "Unica", "UNICA", "SIZ0"]);

const ABBREVIATIONS: Record<string, string> = { it: "TU", en: "U", es: "TÙ" };

/** The size as the customer reads it. Codes for "one size" have one abbreviation in each language. */
export function getUniqueSizeAbbreviationForLanguage(
	size: string,
	language = getLanguage(),
): string {
	if (!UNIQUE_SIZES.has(size)) return size;
	const abbreviation = ABBREVIATIONS[language];
	if (!abbreviation) {
		throw new Error(
			`Unique size abbreviation not found for language ${language}`,
		);
	}
	return abbreviation;
}

export function getUniqueSizeAbbreviationForCurrentLanguage(
	size: string,
): string {
	return getUniqueSizeAbbreviationForLanguage(size);
}

export function isUniqueSizeByLanguage(
	label: string,
	language = getLanguage(),
): boolean {
	return label === ABBREVIATIONS[language];
}
