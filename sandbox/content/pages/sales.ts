/*
 * Describes two sales pages of the same shape: a picture with chosen products, then one navigation
 * row for each category. `rowsTo` builds the rows from the names of the categories, and the pages
 * differ in picture, text, products and categories.
 */
import type { Component, Page } from "../Component";
import {
	categoryNamed,
	inSales,
	picture,
	products,
	toCategory,
} from "../links";

/**
 * Both pages refer to this one object, so a change here renames both.
 */
const title = { en: "Sales", it: "Saldi", es: "Rebajas" };

export const regularSales: Page = {
	title,
	components: [
		{
			type: "banner-product-vertical-list",
			imageUrl: picture("opener-sales"),
			text: {
				en: "Lower prices, the whole winter",
				it: "Prezzi ribassati, tutto l'inverno",
				es: "Precios rebajados, todo el invierno",
			},
			products: products(
				["Prato", "ecru"],
				["Cles", "pine"],
				["Domodossola", "pine"],
				["Impruneta", "rose"],
				["Varenna", "navy"],
				["Montegranaro", "black"],
			),
			productinfo: true,
		},
		...rowsTo(
			"Dresses",
			"Coats",
			"Jackets",
			"Shirts",
			"Tops",
			"Knitwear",
			"Trousers",
			"Jeans",
			"Skirts",
			"Bags",
			"Shoes",
			"Scarves",
		),
	],
};

export const plusSales: Page = {
	title,
	components: [
		{
			type: "banner-product-vertical-list",
			imageUrl: picture("opener-plus"),
			text: {
				en: "Plus sizes, small prices",
				it: "Taglie comode, prezzi piccoli",
				es: "Tallas grandes, precios pequeños",
			},
			products: products(
				["Vipiteno", "sand"],
				["Feltre", "navy"],
				["Cremona", "burgundy"],
				["Gallipoli", "ecru"],
			),
			productinfo: true,
		},
		...rowsTo("Dresses", "Coats", "Jackets", "Shirts", "Tops", "Knitwear"),
	],
};

/**
 * The pages call this while the module loads, above its definition. That works because function
 * declarations are hoisted; a `const` arrow function would throw there.
 */
function rowsTo(...names: string[]): Component[] {
	return names.map((name) => ({
		type: "navigation-item",
		text: categoryNamed(name).name,
		actionUrl: toCategory(name),
		facets: inSales,
	}));
}
