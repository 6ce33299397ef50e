/*
 * Walks through nested data and builds a copy for one reader, in which texts become strings and
 * products become list entries. With the language `it`, the title of the sales pages becomes
 * "Saldi".
 */
import { type Language, languages } from "../catalogue/languages";
import { listProductOf } from "../catalogue/listProduct";
import type { Product } from "../catalogue/Product";

interface Reader {
	country: string;
	language: Language;
}

/** Prepares a record for one reader: with texts in one language, and with the products' prices. */
export function translate(value: unknown, reader: Reader): unknown {
	const { country, language } = reader;
	if (Array.isArray(value)) return value.map((item) => translate(item, reader));
	// `typeof null` is "object", so null needs its own check before `in` is used on the value.
	if (typeof value !== "object" || !value) return value;
	// Texts and products must be recognised before the general copy below, which would go into
	// their fields.
	if (isTexts(value)) return value[language];
	if (isProduct(value)) return listProductOf(value, country, language);
	return Object.fromEntries(
		Object.entries(value).map(([name, field]) => [
			name,
			translate(field, reader),
		]),
	);
}

function isTexts(value: object): value is Record<Language, string> {
	return languages.every((language) => language in value);
}

function isProduct(value: object): value is Product {
	return "article" in value;
}
