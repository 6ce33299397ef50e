/*
 * Builds the address of a product's page from its code, title and colour.
 */
import type { Language } from "./languages";
import type { Product } from "./Product";

/** A product's page on the brand's web site. */
export function pathOf(
	{ code, article, color }: Product,
	language: Language,
): string {
	const words = [article.title[language], color.name[language]];
	return `/p-${code}-${words.map(slugOf).join("-")}/`;
}

function slugOf(text: string): string {
	// NFD splits é into e and an accent, so the letter survives.
	return text
		.normalize("NFD")
		.replace(/\p{Diacritic}/gu, "")
		.toLowerCase()
		.replace(/[^a-z0-9]+/g, "-");
}
