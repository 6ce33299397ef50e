/*
 * Two lists of components announce the sales on the home page. home() adds one of them only when
 * isSales is true, chosen by isCurvy, and the collection of the same size line still follows
 * below. The first banner of each links to a path that pages.ts registers without the leading
 * "pages/", so the two places must change together.
 */
import type { Component } from "../Component";
import { categoryTile, inSales, pictures, products } from "../links";

/**
 * The opening banners of both lists share this text, so the size of the discount is stated once.
 */
const upToHalf = {
	en: "Sales: up to 50% off",
	it: "Saldi fino al 50%",
	es: "Rebajas hasta el 50 %",
};

const lastSizes = {
	en: "The last sizes",
	it: "Le ultime taglie",
	es: "Las últimas tallas",
};

/** During the sales, these come before the new collection. */
export const regularSales: Component[] = [
	{
		type: "banner",
		...pictures("banner-sales"),
		text: upToHalf,
		color: "#ffffff",
		actionUrl: "pages/navigation-sales/saldi",
	},
	{
		type: "banner-product-horizontal-list",
		title: lastSizes,
		products: products(
			["Livigno", "burgundy"],
			["Cles", "pine"],
			["Montegranaro", "chocolate"],
			["Prato", "ecru"],
			["Spoleto", "black"],
			["Impruneta", "rose"],
			["Cuneo", "brick"],
		),
		productinfo: true,
	},
	{
		type: "banner-categories",
		display: "double",
		categories: [
			categoryTile("Dresses", "Spoleto", "navy"),
			categoryTile("Coats", "Cles", "grey"),
			categoryTile("Knitwear", "Livigno", "butter"),
			categoryTile("Skirts", "Cuneo", "camel"),
			categoryTile("Shoes", "Strà", "teal"),
			categoryTile("Bags", "Empoli", "olive"),
		],
		facets: inSales,
	},
];

/**
 * Links to a sales page of its own, navigation-curvy-sales/saldi, not to the one for regular
 * sizes.
 */
export const plusSales: Component[] = [
	{
		type: "banner",
		...pictures("banner-plus-sales"),
		text: upToHalf,
		color: "#ffffff",
		actionUrl: "pages/navigation-curvy-sales/saldi",
	},
	{
		type: "banner-product-horizontal-list",
		title: lastSizes,
		products: products(
			["Vipiteno", "sand"],
			["Cremona", "teal"],
			["Feltre", "camel"],
			["Gallipoli", "pine"],
			["Asolo", "white"],
			["Noto", "butter"],
		),
		productinfo: true,
	},
];
