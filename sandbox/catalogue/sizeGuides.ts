/*
 * Holds the tables that translate sizes between countries and into centimetres, one list for the
 * regular line and one for plus sizes. Each row is written as a single string, which row splits
 * into cells, and a column is read downwards through all rows of its table.
 */
import { inEach, type Texts } from "./languages";

/** The names of the sizes in other countries, and their measures in centimetres. */
interface SizeTable {
	label: Texts;
	/**
	 * Cells with the same index belong together, so all rows of a table need equally many. In the
	 * regular clothing table the third cells say that IT 40 is INT S, UK 8 and a bust of 86.
	 */
	rows: { label: Texts; cells: string[] }[];
}

const body = {
	bust: { en: "Bust (cm)", it: "Seno (cm)", es: "Pecho (cm)" },
	waist: { en: "Waist (cm)", it: "Vita (cm)", es: "Cintura (cm)" },
	hips: { en: "Hips (cm)", it: "Fianchi (cm)", es: "Cadera (cm)" },
	foot: { en: "Foot (cm)", it: "Piede (cm)", es: "Pie (cm)" },
};

const clothes: Texts = { en: "Clothing", it: "Abbigliamento", es: "Ropa" };

/**
 * Both guides hold this same object, so a change shows in both.
 */
const shoes: SizeTable = {
	label: { en: "Shoes", it: "Scarpe", es: "Zapatos" },
	rows: [
		row("EU", "35 36 37 38 39 40 41"),
		row("UK", "2 3 4 5 6 7 8"),
		row("US", "5 6 7 8 9 10 11"),
		row(body.foot, "22.5 23 23.5 24.5 25 25.5 26.5"),
	],
};

export const regularGuide: SizeTable[] = [
	{
		label: clothes,
		rows: [
			row("IT", "36 38 40 42 44 46 48 50"),
			row("INT", "XS XS S M M L L XL"),
			row("FR / ES", "32 34 36 38 40 42 44 46"),
			row("DE", "30 32 34 36 38 40 42 44"),
			row("UK", "4 6 8 10 12 14 16 18"),
			row("US", "0 2 4 6 8 10 12 14"),
			row(body.bust, "78 82 86 90 94 98 102 106"),
			row(body.waist, "60 64 68 72 76 80 84 88"),
			row(body.hips, "86 90 94 98 102 106 110 114"),
		],
	},
	{
		label: { en: "Jeans", it: "Jeans", es: "Vaqueros" },
		rows: [
			row("IT", "36 38 40 42 44 46 48 50"),
			row(
				{ en: "Inches", it: "Pollici", es: "Pulgadas" },
				"24;25 26 27 28;29 30 31 32;33 34",
			),
			row(body.waist, "62 66 70 74 78 82 86 90"),
		],
	},
	shoes,
];

/** "48;50" means that two numbers share one letter. */
export const plusGuide: SizeTable[] = [
	{
		label: clothes,
		rows: [
			row("INT", "M L XL XXL 3XL"),
			row("IT", "48;50 52;54 56 58 60"),
			row("FR / ES", "44;46 48;50 52 54 56"),
			row("DE", "42;44 46;48 50 52 54"),
			row("UK", "16;18 20;22 24 26 28"),
			row(body.bust, "104;108 113;118 123 128 133"),
			row(body.waist, "88;92 97;102 107 113 119"),
			row(body.hips, "112;116 121;126 131 136 141"),
		],
	},
	shoes,
];

function row(label: string | Texts, cells: string) {
	// A plain string such as "UK" serves for all languages. Cells are split at single spaces, so
	// "48;50 52;54 56" gives three cells, and a double space would add an empty one.
	return {
		label: typeof label === "string" ? inEach(() => label) : label,
		cells: cells.split(" "),
	};
}
