/*
 * The looks are stored as plain data, with texts in three languages and with pictures and products
 * given by name. looksIn resolves them for one language, and looks up the products on each call
 * rather than when the module loads. It returns new objects in the order of the array and leaves
 * the stored looks as they are.
 */
import type { ColorName } from "../catalogue/colors";
import type { Language, Texts } from "../catalogue/languages";
import { picture, products } from "./links";

interface Look {
	title: Texts;
	/**
	 * A bare name without folder or extension: looksIn turns "look-coat" into an address that ends
	 * in /look-coat.webp.
	 */
	picture: string;
	/** The colour at the edges of the picture, which the page continues, and the colour of texts on it. */
	ground: string;
	ink: string;
	products: [string, ColorName][];
}

/**
 * Goes with the light grounds, and WHITE with the dark ones. A new look needs the one that is
 * legible on its ground.
 */
const INK = "#1a1715";
const WHITE = "#ffffff";

export const looks: Look[] = [
	{
		title: {
			en: "Snow on bouclé",
			it: "Neve sul bouclé",
			es: "Nieve sobre bouclé",
		},
		picture: "look-coat",
		ground: "#dccdb6",
		ink: INK,
		products: [
			["Dobbiaco", "ecru"],
			["Verona", "burgundy"],
			["Vigevano", "burgundy"],
		],
	},
	{
		title: {
			en: "A garden in December",
			it: "Un giardino a dicembre",
			es: "Un jardín en diciembre",
		},
		picture: "look-flowers",
		ground: "#2b3549",
		ink: WHITE,
		products: [
			["Positano", "burgundy"],
			["Fiesole", "sand"],
			["Vigevano", "sand"],
		],
	},
	{
		title: {
			en: "Monday, nine o'clock",
			it: "Lunedì, ore nove",
			es: "Lunes, nueve en punto",
		},
		picture: "look-monday",
		ground: "#eae5dc",
		ink: INK,
		products: [
			["Torino", "sand"],
			["Senigallia", "darkWash"],
			["Scandicci", "cognac"],
		],
	},
	{
		title: {
			en: "Wool and pleats",
			it: "Lana e pieghe",
			es: "Lana y pliegues",
		},
		picture: "look-wool",
		ground: "#c6c8b2",
		ink: INK,
		products: [
			["Cortina", "ecru"],
			["Verbania", "pine"],
			["Vigevano", "black"],
		],
	},
	{
		title: {
			en: "Drawn with a pen",
			it: "Disegnata a penna",
			es: "Dibujada con pluma",
		},
		picture: "look-trim",
		ground: "#e6d2ca",
		ink: INK,
		products: [
			["Cernobbio", "ecru"],
			["Verona", "black"],
			["Fiesole", "black"],
		],
	},
	{
		title: { en: "After eight", it: "Dopo le otto", es: "Después de las ocho" },
		picture: "look-evening",
		ground: "#42272d",
		ink: WHITE,
		products: [
			["Taormina", "teal"],
			["Bellagio", "rose"],
			["Vigevano", "sand"],
		],
	},
];

/** The looks for the lookbook's page, in one language. */
export function looksIn(language: Language) {
	// The spread copies ground and ink, and the keys after it replace the stored title, picture
	// and products. They must stay after it, or the raw values would win.
	return looks.map((look) => ({
		...look,
		title: look.title[language],
		picture: picture(look.picture),
		products: products(...look.products).map(({ code, article }) => ({
			url: `calvory://products/${code}`,
			name: article.name,
			description: article.title[language],
		})),
	}));
}
