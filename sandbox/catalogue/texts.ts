/*
 * Gathers the texts of a product from its article, where notes written by hand replace the
 * generated composition and care.
 */
import { careOf } from "./care";
import { compositionText } from "./fibres";
import { fits } from "./fits";
import type { Texts } from "./languages";
import { measuresText } from "./measures";
import type { Product } from "./Product";

/** The texts of a product's page, in every language. */
export function textsOf({ article, sizes, color }: Product) {
	const { title, description, composition, lining, notes } = article;
	const { fit, measures } = article;
	// The label just below the middle: of eight sizes the fourth, of five the second. With one
	// size the index is -1, which gives "".
	const middle = sizes[Math.floor(sizes.length / 2) - 1]?.label ?? "";
	return {
		summary: title,
		color: color.name,
		description,
		composition: notes?.composition ?? compositionText(composition, lining),
		care: notes?.care ?? careOf(article),
		modelFitting: measuresText(measures, middle),
		...(fit && { sizeFitting: fits[fit] }),
	} satisfies Record<string, Texts>;
}
