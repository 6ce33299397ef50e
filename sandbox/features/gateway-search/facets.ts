import { isAccessory } from "../../catalogue/categories";
import { familyOf } from "../../catalogue/colors";
import { mainFibre } from "../../catalogue/fibres";
import { inEach, type Texts } from "../../catalogue/languages";
import type { Product } from "../../catalogue/Product";
import { pricesIn, sellingPriceOf } from "../../catalogue/prices";
import { sizeLabels } from "../../catalogue/sizes";
import * as traits from "../../catalogue/traits";
import { currencyOf, worth } from "../country-settings/money";

/** A property by which customers can filter products. */
export interface Facet {
	code: string;
	name: Texts;
	valuesOf(product: Product): (traits.Trait | undefined)[];
	/** The order of the values. By default, the value with the most products comes first. */
	order?: string[];
	/**
	 * All values in their order. The list also has values without products, but ends with the last
	 * value that has some.
	 */
	steps?: traits.Trait[];
	/** Only links use this filter: the app doesn't offer it to customers. */
	isHidden?: boolean;
}

/** The most useful first. */
export function facetsOf(country: string, isInSales: boolean): Facet[] {
	return [priceFacet(country, isInSales), ...facets];
}

const facets: Facet[] = [
	{
		code: "sizeFilter",
		name: { en: "Size", it: "Taglia", es: "Talla" },
		valuesOf: ({ sizes }) =>
			sizes.filter(({ stock }) => stock > 0).map(({ label }) => plain(label)),
		order: sizeLabels,
	},
	{
		code: "macrocategory",
		name: { en: "Category", it: "Categoria", es: "Categoría" },
		valuesOf: ({ category }) => [category],
	},
	{
		code: "colorFilter",
		name: { en: "Colour", it: "Colore", es: "Color" },
		valuesOf: ({ color }) => [familyOf(color)],
	},
	{
		code: "materialFilter",
		name: { en: "Material", it: "Materiale", es: "Material" },
		valuesOf: ({ article }) => [mainFibre(article.composition)],
	},
	{
		code: "typefilter",
		name: { en: "Model", it: "Modello", es: "Modelo" },
		valuesOf: ({ article }) => [traits.modelOf(article)],
	},
	{
		code: "lengthFilter",
		name: { en: "Length", it: "Lunghezza", es: "Largo" },
		valuesOf: ({ article }) => [traits.lengthOf(article)],
	},
	{
		code: "sleeveLengthFilter",
		name: { en: "Sleeves", it: "Maniche", es: "Mangas" },
		valuesOf: ({ article }) => [traits.sleevesOf(article)],
	},
	{
		code: "coatSilhouetteFilter",
		name: { en: "Silhouette", it: "Linea", es: "Silueta" },
		valuesOf: ({ article }) => [traits.silhouetteOf(article)],
	},
	{
		code: "buttoningFilter",
		name: { en: "Buttons", it: "Abbottonatura", es: "Botonadura" },
		valuesOf: ({ article }) => [traits.frontOf(article)],
	},
	{
		code: "styleFilter",
		name: { en: "Style", it: "Stile", es: "Estilo" },
		valuesOf: ({ article }) => [traits.styleOf(article)],
	},
	{
		code: "occasionFilter",
		name: { en: "Occasion", it: "Occasione", es: "Ocasión" },
		valuesOf: ({ article }) => [traits.occasionOf(article)],
	},
	{
		code: "inSales",
		name: { en: "Sales", it: "Saldi", es: "Rebajas" },
		valuesOf: ({ article }) => (article.sale ? [plain("true")] : []),
		isHidden: true,
	},
];

/** The line of a product. The app always asks for one of the lines and for "NONE", the accessories. */
export function lineOf({ article, category }: Product): string {
	if (isAccessory(category)) return "NONE";
	return article.isPlus ? "COMFORTABLE" : "REGULAR";
}

const PRICE_STEPS_EUR = [50, 100, 150, 200, 250, 300, 400, 500];

/** Each value is the highest price of a step. The step begins where the one before it ends. */
function priceFacet(country: string, isInSales: boolean): Facet {
	const steps = PRICE_STEPS_EUR.map((euros) =>
		worth(euros, currencyOf(country)),
	);
	return {
		code: isInSales ? "saleRangePriceFilter" : "rangePriceFilter",
		name: { en: "Price", it: "Prezzo", es: "Precio" },
		valuesOf: ({ article }) => {
			const price = sellingPriceOf(pricesIn(country, article), isInSales);
			const step = steps.find((end) => price <= end) ?? steps.at(-1);
			return [plain(String(step))];
		},
		steps: steps.map((end) => plain(String(end))),
	};
}

function plain(text: string): traits.Trait {
	return { code: text, name: inEach(() => text) };
}
