import type { Component } from "../Component";
import { inSales, pictureOf, pictures, products, toCategory } from "../links";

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

/** Goes before the new collection while the sales last. */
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
			{
				imageUrl: pictureOf("Spoleto", "navy"),
				text: { en: "Dresses", it: "Abiti", es: "Vestidos" },
				actionUrl: toCategory("Dresses"),
			},
			{
				imageUrl: pictureOf("Cles", "grey"),
				text: { en: "Coats", it: "Cappotti", es: "Abrigos" },
				actionUrl: toCategory("Coats"),
			},
			{
				imageUrl: pictureOf("Livigno", "butter"),
				text: { en: "Knitwear", it: "Maglieria", es: "Punto" },
				actionUrl: toCategory("Knitwear"),
			},
			{
				imageUrl: pictureOf("Cuneo", "camel"),
				text: { en: "Skirts", it: "Gonne", es: "Faldas" },
				actionUrl: toCategory("Skirts"),
			},
			{
				imageUrl: pictureOf("Strà", "teal"),
				text: { en: "Shoes", it: "Scarpe", es: "Zapatos" },
				actionUrl: toCategory("Shoes"),
			},
			{
				imageUrl: pictureOf("Empoli", "olive"),
				text: { en: "Bags", it: "Borse", es: "Bolsos" },
				actionUrl: toCategory("Bags"),
			},
		],
		facets: inSales,
	},
];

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
