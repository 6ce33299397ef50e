/*
 * Turns the shares of fibres into the line on a label and into a value for the filter. Nothing is
 * sorted here: both results follow the order in which the article lists its fibres, so the largest
 * has to come first.
 */
import { inEach, type Language, type Texts } from "./languages";
import type { Trait } from "./traits";

/** The names of the fibres on a garment's label. */
const fibres = {
	acetate: { en: "acetate", it: "acetato", es: "acetato" },
	cashmere: { en: "cashmere", it: "cashmere", es: "cachemira" },
	cotton: { en: "cotton", it: "cotone", es: "algodón" },
	elastane: { en: "elastane", it: "elastan", es: "elastano" },
	leather: { en: "leather", it: "pelle", es: "piel" },
	linen: { en: "linen", it: "lino", es: "lino" },
	lyocell: { en: "lyocell", it: "lyocell", es: "lyocell" },
	mohair: { en: "mohair", it: "mohair", es: "mohair" },
	polyamide: { en: "polyamide", it: "poliammide", es: "poliamida" },
	polyester: { en: "polyester", it: "poliestere", es: "poliéster" },
	silk: { en: "silk", it: "seta", es: "seda" },
	suede: { en: "suede", it: "pelle scamosciata", es: "ante" },
	viscose: { en: "viscose", it: "viscosa", es: "viscosa" },
	wool: { en: "wool", it: "lana", es: "lana" },
} satisfies Record<string, Texts>;

type Fibre = keyof typeof fibres;

/** Shares in per cent, the largest first. */
export type Composition = Partial<Record<Fibre, number>>;

/** "80% wool, 20% polyamide. Lining: 100% viscose." */
export function compositionText(
	outer: Composition,
	lining?: Composition,
): Texts {
	return inEach((language) => {
		const text = `${shares(outer, language)}.`;
		if (!lining) return text;
		const word = { en: "Lining", it: "Fodera", es: "Forro" }[language];
		return `${text} ${word}: ${shares(lining, language)}.`;
	});
}

/** The fibre with the largest share, as a value that customers can filter by. */
export function mainFibre(composition: Composition): Trait | undefined {
	// Takes the first key without comparing shares. { wool: 80, polyamide: 20 } gives wool;
	// written the other way round, it would give polyamide.
	const [fibre] = Object.keys(composition) as Fibre[];
	// Food and gift cards have an empty composition, and so no main fibre.
	if (!fibre) return undefined;
	const name = inEach((language) => {
		const word = fibres[fibre][language];
		// Fibres are in lower case for the label, but a filter starts with a capital: "wool"
		// becomes "Wool".
		return word.charAt(0).toUpperCase() + word.slice(1);
	});
	return { code: fibre, name };
}

function shares(composition: Composition, language: Language): string {
	return Object.entries(composition)
		.map(([fibre, share]) => `${share}% ${fibres[fibre as Fibre][language]}`)
		.join(", ");
}
