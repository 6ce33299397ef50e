import { isLanguage, type Language } from "../catalogue/languages";
import { listProductOf } from "../catalogue/listProduct";
import type { Product } from "../catalogue/Product";

interface Reader {
	country: string;
	language: Language;
}

/** The record as one reader gets it: each text in one language, each product with its price. */
export function translate(value: unknown, reader: Reader): unknown {
	const { country, language } = reader;
	if (Array.isArray(value)) return value.map((item) => translate(item, reader));
	if (typeof value !== "object" || !value) return value;
	if (isTexts(value)) return value[language];
	return Object.fromEntries(
		Object.entries(value).map(([name, field]) => [
			name,
			name === "products"
				? field.map((product: Product) =>
						listProductOf(product, country, language),
					)
				: translate(field, reader),
		]),
	);
}

function isTexts(value: object): value is Record<Language, string> {
	return Object.keys(value).every(isLanguage);
}
