/*
 * Two fixed lists of components form the seasonal middle of the home page, one for each size line.
 * home() spreads exactly one of them, after the optional store and sales blocks and before the
 * lookbook, so the order of the array is the order on the screen. The entries are built once, when
 * the module loads, and their products and categories are looked up in the catalogue at that
 * moment. A category name that matches no English name there makes categoryNamed throw during the
 * import, so a typo stops the modules that import this one, not just one banner.
 */
import type { Component } from "../Component";
import {
	categoryTile,
	picture,
	pictures,
	products,
	toCategory,
} from "../links";

/**
 * Both lists refer to this one object, so a change of wording shows on the regular and the plus
 * home page alike.
 */
const newThisWeek = {
	en: "New this week",
	it: "Novità della settimana",
	es: "Novedades de la semana",
};

/** The banners of this season on the home page, from top to bottom. */
export const regularSizes: Component[] = [
	{
		type: "banner",
		...pictures("banner-autumn"),
		text: {
			en: "Coats for the first cold",
			it: "Cappotti, ai primi freddi",
			es: "Abrigos: llega el frío",
		},
		actionUrl: toCategory("Coats"),
	},
	{
		type: "banner-product-horizontal-list",
		title: newThisWeek,
		products: products(
			["Positano", "navy"],
			["Cernobbio", "ecru"],
			["Schio", "camel"],
			["Tolentino", "pine"],
			["Bormio", "navy"],
			["Civitanova", "burgundy"],
			["Verona", "teal"],
			["Aosta", "brick"],
		),
		productinfo: true,
	},
	{
		type: "banner-categories",
		display: "single",
		categories: [
			categoryTile("Jackets", "Torino", "sand"),
			categoryTile("Knitwear", "Cortina", "pine"),
			categoryTile("Bags", "Scandicci", "cognac"),
		],
	},
	{
		type: "banner-promo",
		align: "left",
		backgroundColor: "#2f3932",
		imageUrl: picture("promo-knitwear"),
		anchorImage: "topRight",
		labelVisible: true,
		labelText: { en: "In pairs", it: "In coppia", es: "En pareja" },
		labelTextColor: "#ffffff",
		labelBackgroundColor: "#1f6b58",
		title: {
			en: "Two knits, 20% off",
			it: "Due maglie, -20%",
			es: "Dos de punto, -20 %",
		},
		titleColor: "#ffffff",
		description: {
			en: "One for you, one for whoever steals yours.",
			it: "Una per te, una per chi ti ruba la tua.",
			es: "Una para ti y otra para quien te la roba.",
		},
		descriptionColor: "#ffffff",
		buttonText: { en: "Choose", it: "Scegli", es: "Elegir" },
		buttonTextColor: "#1a1715",
		buttonColor: "#ffffff",
		actionUrl: toCategory("Knitwear"),
	},
	{
		type: "banner",
		...pictures("banner-office"),
		text: {
			en: "Dressed for Monday",
			it: "Pronta per il lunedì",
			es: "Lista para el lunes",
		},
		actionUrl: toCategory("Jackets"),
		facets: [{ facet: "occasionFilter", value: "office" }],
	},
	{
		type: "banner-product-horizontal-list",
		title: {
			en: "Bags that stay",
			it: "Borse che restano",
			es: "Bolsos que se quedan",
		},
		imageUrl: picture("slide-bags"),
		buttonText: { en: "See all", it: "Vedi tutte", es: "Ver todos" },
		products: products(
			["Scandicci", "burgundy"],
			["Tolentino", "camel"],
			["Impruneta", "black"],
			["Empoli", "olive"],
			["Fiesole", "sand"],
		),
		productinfo: true,
		actionUrl: toCategory("Bags"),
	},
	{
		type: "banner",
		...pictures("banner-wool"),
		text: {
			en: "Wool, head to toe",
			it: "Lana, dalla testa ai piedi",
			es: "Lana, de pies a cabeza",
		},
		actionUrl: toCategory("Knitwear"),
		facets: [{ facet: "materialFilter", value: "wool" }],
	},
];

/**
 * Replaces regularSizes as a whole when the visit is curvy. Nothing is merged, so a banner meant
 * for both size lines has to stand in both arrays. In a tile, the category and the product are
 * independent: categoryTile("Dresses", "Todi", "burgundy") takes its text and link from the
 * category Dresses, but its picture from the code of Todi in burgundy.
 */
export const plusSizes: Component[] = [
	{
		type: "banner",
		...pictures("banner-plus"),
		text: {
			en: "A coat that follows you",
			it: "Il cappotto che ti segue",
			es: "El abrigo que te sigue",
		},
		actionUrl: toCategory("Coats"),
	},
	{
		type: "banner-product-horizontal-list",
		title: newThisWeek,
		products: products(
			["Urbino", "ecru"],
			["Merano", "burgundy"],
			["Arezzo", "navy"],
			["Orvieto", "rose"],
			["Todi", "pine"],
			["Belluno", "grey"],
		),
		productinfo: true,
	},
	{
		type: "banner-categories",
		display: "single",
		categories: [
			categoryTile("Dresses", "Todi", "burgundy"),
			categoryTile("Shirts", "Assisi", "sky"),
			categoryTile("Trousers", "Faenza", "navy"),
		],
	},
	{
		type: "banner",
		...pictures("banner-plus-dress"),
		text: {
			en: "Flowers all winter",
			it: "Fiori tutto l'inverno",
			es: "Flores todo el invierno",
		},
		actionUrl: toCategory("Dresses"),
	},
	{
		type: "banner-product-vertical-list",
		imageUrl: picture("opener-plus"),
		text: {
			en: "Easy from Monday to Sunday",
			it: "Comodi da lunedì a domenica",
			es: "Cómodos de lunes a domingo",
		},
		products: products(
			["Assisi", "white"],
			["Fano", "darkWash"],
			["Belluno", "burgundy"],
			["Lerici", "navy"],
		),
		productinfo: true,
	},
];
