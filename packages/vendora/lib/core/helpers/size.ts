import { getLanguage } from "../country/currentLanguage";

/** How the product data mark an article that comes in one size only. */
const UNIQUE_SIZES = new Set(["-", "U", "UNI", "Unica", "UNICA", "SIZ0"]);

const ABBREVIATIONS: Record<string, string> = { it: "TU", en: "U", es: "TÙ" };

/** What the customer reads for a size: a one-size code says it in the language. */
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
