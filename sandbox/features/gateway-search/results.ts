import type { Language } from "../../catalogue/languages";
import type { Product } from "../../catalogue/Product";
import type { Trait } from "../../catalogue/traits";
import { type Facet, facetsOf, lineOf } from "./facets";
import type { Query } from "./query";

type Chosen = Query["chosen"];

/** Filters products by the chosen values, and lists the filters that the customer can use next. */
export function narrow(
	products: Product[],
	chosen: Chosen,
	options: { country: string; language: Language; isInSales: boolean },
) {
	const { country, language, isInSales } = options;
	const lines = chosen.get("comfortableFacet");
	const ofLine = products.filter(
		(product) => lines?.includes(lineOf(product)) ?? true,
	);
	const facets = facetsOf(country, isInSales);
	return {
		products: ofLine.filter((product) => matches(product, facets, chosen)),
		facets: facets
			.map((facet, index) => ({
				code: facet.code,
				name: facet.name[language],
				priority: facets.length - index,
				category: facet.code === "macrocategory",
				multiSelect: true,
				visible: !facet.isHidden,
				values: valuesOf(facet, facets, ofLine, chosen).map(
					({ code, name, count }) => ({
						code,
						name: name[language],
						count,
						selected: isChosen(facet, code, chosen),
					}),
				),
			}))
			.filter(({ visible, values }) => !visible || isChoice(values)),
	};
}

/**
 * Whether a filter is worth showing. One with a single value changes nothing, but a chosen
 * value must stay, or the customer couldn't remove it.
 */
function isChoice(values: { selected: boolean }[]): boolean {
	return values.length > 1 || values.some(({ selected }) => selected);
}

function matches(product: Product, facets: Facet[], chosen: Chosen): boolean {
	return facets.every(
		(facet) =>
			!chosen.has(facet.code) ||
			facet
				.valuesOf(product)
				.some((value) => value && isChosen(facet, value.code, chosen)),
	);
}

function isChosen({ code }: Facet, value: string, chosen: Chosen): boolean {
	return chosen.get(code)?.includes(value) ?? false;
}

interface Value extends Trait {
	count: number;
}

/**
 * Counts how many products the customer would see with each value alone in this facet.
 * Chosen values stay in the list even with no products, or the customer couldn't remove them.
 */
function valuesOf(
	facet: Facet,
	facets: Facet[],
	products: Product[],
	chosen: Chosen,
): Value[] {
	const others = facets.filter((other) => other !== facet);
	const values = new Map<string, Value>(
		facet.steps?.map((step) => [step.code, { ...step, count: 0 }]),
	);
	for (const product of products) {
		const counts = matches(product, others, chosen) ? 1 : 0;
		for (const value of facet.valuesOf(product)) {
			if (!value) continue;
			const { count = 0 } = values.get(value.code) ?? {};
			const { code, name } = value;
			values.set(code, { code, name, count: count + counts });
		}
	}
	const isOffered = ({ code, count }: Value) =>
		count > 0 || isChosen(facet, code, chosen);
	const all = [...values.values()];
	if (facet.steps) return all.slice(0, all.findLastIndex(isOffered) + 1);
	const { order } = facet;
	return all
		.filter(isOffered)
		.sort((a, b) =>
			order ? order.indexOf(a.code) - order.indexOf(b.code) : b.count - a.count,
		);
}
