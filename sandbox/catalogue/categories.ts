/*
 * Ties the lists of articles to the categories of the shop and gives each category its code,
 * texts, sizes and family. A product keeps a reference to its category, so what is set here
 * reaches the product's code and its entry in lists. The family also decides, through isAccessory,
 * whether the lines of regular and plus sizes apply. The plus selections own no articles: they
 * pick them by a flag.
 */
import type { Article } from "./Article";
import { bags } from "./articles/bags";
import { coats } from "./articles/coats";
import { dresses } from "./articles/dresses";
import { food } from "./articles/food";
import { giftCards } from "./articles/giftCards";
import { jackets } from "./articles/jackets";
import { jeans } from "./articles/jeans";
import { knitwear } from "./articles/knitwear";
import { scarves } from "./articles/scarves";
import { shirts } from "./articles/shirts";
import { shoes } from "./articles/shoes";
import { skirts } from "./articles/skirts";
import { tops } from "./articles/tops";
import { trousers } from "./articles/trousers";
import type { Texts } from "./languages";
import { letters, numbers, oneSize, type Sizes, shoeSizes } from "./sizes";

export interface Category {
	/**
	 * A product in a list carries this code as its category. The codes of womenswear and of the
	 * plus selections are of the same kind, so a new one should differ from those as well.
	 */
	code: string;
	name: Texts;
	/** Two digits in the code of every product. From 50 on, they mean accessories. */
	family: string;
	/**
	 * All articles of the category share these sizes; an article can't bring its own.
	 */
	sizes: Sizes;
	/**
	 * An article belongs in one category only. The test joins all these lists, and would find the
	 * name and texts of a shared article twice.
	 */
	articles: Article[];
	/** Other words with which customers search for the category. */
	synonyms: Texts;
	/** The menu doesn't list the category. */
	isOutsideMenu?: boolean;
}

/** Accessories are in neither line of sizes, regular or plus. */
export function isAccessory({ family }: Category): boolean {
	// The family is text because its leading zero counts as a digit of the code. As numbers, "01"
	// for coats is 1 and "36" for knitwear is 36, both below 50, while "51" for bags and "98" for
	// delicacies are above it.
	return Number(family) >= 50;
}

/** The category that contains all others. */
export const womenswear = {
	code: "100",
	name: { en: "Women", it: "Donna", es: "Mujer" },
};

/**
 * No two categories have the same family. A new one from 50 on must also be in the app's list of
 * accessories, which the test repeats: 62, for example, isn't there, so the test would fail.
 */
export const categories: Category[] = [
	{
		code: "101",
		name: { en: "Dresses", it: "Abiti", es: "Vestidos" },
		family: "22",
		sizes: numbers,
		articles: dresses,
		synonyms: { en: "gown frock", it: "vestito vestiti", es: "traje" },
	},
	{
		code: "102",
		name: { en: "Coats", it: "Cappotti", es: "Abrigos" },
		family: "01",
		sizes: numbers,
		articles: coats,
		synonyms: { en: "overcoat outerwear", it: "soprabito", es: "chaquetón" },
	},
	{
		code: "103",
		name: { en: "Jackets", it: "Giacche", es: "Chaquetas" },
		family: "04",
		sizes: numbers,
		articles: jackets,
		synonyms: { en: "suit", it: "giacchetta tailleur", es: "americana traje" },
	},
	{
		code: "104",
		name: { en: "Shirts", it: "Camicie", es: "Camisas" },
		family: "11",
		sizes: numbers,
		articles: shirts,
		synonyms: { en: "blouses", it: "bluse camicetta", es: "blusas" },
	},
	{
		code: "105",
		name: { en: "Tops", it: "Top", es: "Tops" },
		family: "19",
		sizes: letters,
		articles: tops,
		synonyms: { en: "tee tshirt", it: "maglietta tshirt", es: "camisetas" },
	},
	{
		code: "106",
		name: { en: "Knitwear", it: "Maglieria", es: "Punto" },
		family: "36",
		sizes: letters,
		articles: knitwear,
		synonyms: {
			en: "sweater pullover turtleneck vest",
			it: "pullover golf maglie",
			es: "suéter cárdigan rebeca",
		},
	},
	{
		code: "107",
		name: { en: "Trousers", it: "Pantaloni", es: "Pantalones" },
		family: "13",
		sizes: numbers,
		articles: trousers,
		synonyms: { en: "pants", it: "calzoni", es: "pantalón" },
	},
	{
		code: "108",
		name: { en: "Jeans", it: "Jeans", es: "Vaqueros" },
		family: "18",
		sizes: numbers,
		articles: jeans,
		synonyms: { en: "denim", it: "denim", es: "jeans denim tejanos" },
	},
	{
		code: "109",
		name: { en: "Skirts", it: "Gonne", es: "Faldas" },
		family: "10",
		sizes: numbers,
		articles: skirts,
		synonyms: { en: "", it: "", es: "" },
	},
	{
		code: "110",
		name: { en: "Bags", it: "Borse", es: "Bolsos" },
		family: "51",
		sizes: oneSize,
		articles: bags,
		synonyms: { en: "handbag purse", it: "borsetta", es: "cartera" },
	},
	{
		code: "111",
		name: { en: "Shoes", it: "Scarpe", es: "Zapatos" },
		family: "52",
		sizes: shoeSizes,
		articles: shoes,
		synonyms: { en: "footwear", it: "calzature", es: "calzado" },
	},
	{
		code: "112",
		name: { en: "Scarves", it: "Sciarpe e foulard", es: "Pañuelos y bufandas" },
		family: "54",
		sizes: oneSize,
		articles: scarves,
		synonyms: { en: "shawl foulard", it: "stola scialle", es: "fular chal" },
	},
	{
		code: "500",
		name: { en: "Delicacies", it: "Bontà", es: "Delicias" },
		family: "98",
		sizes: oneSize,
		articles: food,
		synonyms: {
			en: "food gift",
			it: "gastronomia cibo regalo",
			es: "comida gourmet regalo",
		},
	},
	{
		code: "900",
		name: { en: "Gift cards", it: "Carte Regalo", es: "Tarjetas Regalo" },
		family: "99",
		sizes: oneSize,
		articles: giftCards,
		synonyms: { en: "present", it: "regali", es: "regalo" },
		isOutsideMenu: true,
	},
];

/** Lists of plus sizes, which the menu shows beside the categories. */
export const plusSelections = [
	{
		code: "151",
		name: {
			en: "New in curvy",
			it: "Novità curvy",
			es: "Novedades curvy",
		},
		// The flag is optional, and a missing one counts as false. A match says nothing about plus
		// sizes, as only the flag is read.
		has: ({ isNew }: Article) => Boolean(isNew),
	},
	{
		code: "152",
		name: {
			en: "Curvy favourites",
			it: "Le più amate curvy",
			es: "Favoritos curvy",
		},
		// An article can be new and a best seller at once, and then passes both tests.
		has: ({ isBestSeller }: Article) => Boolean(isBestSeller),
	},
];
