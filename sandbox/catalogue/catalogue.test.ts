/*
 * Checks rules that the types can't express, across the whole catalogue: codes, texts, fibres,
 * prices and pictures. Several tests collect the offenders and expect an empty list, so that a
 * failure shows them.
 */
import { expect, test } from "vitest";
import { scenes } from "../content/scenes";
import { garment } from "../garments/pictures";
import { categories, isAccessory } from "./categories";
import { languages } from "./languages";
import { designOf } from "./pictures";
import { pricesIn } from "./prices";
import { products } from "./products";

const articles = categories.flatMap((category) => category.articles);

/** The app takes products of these families for accessories. */
const accessories =
	"50 51 52 53 54 55 56 57 58 59 60 61 65 66 67 70 71 72 73 74 75 76 79 80 81 85 86 87 98 99";

test("all codes are different, and show whether a product is an accessory", () => {
	const codes = products.map(({ code }) => code);
	const skus = products.flatMap(({ sizes }) => sizes.map(({ sku }) => sku));
	expect(codes.filter((code) => !/^\d{13}$/.test(code))).toEqual([]);
	expect(skus.filter((sku) => !/^\d{14}$/.test(sku))).toEqual([]);
	// One repeated code makes the set smaller than the two lists together.
	expect(new Set([...codes, ...skus]).size).toBe(codes.length + skus.length);
	// Spaces part the numbers in the list, so two digits match only a whole family.
	for (const category of categories)
		expect(accessories.includes(category.family)).toBe(isAccessory(category));
});

test.each(languages)(
	"no two articles have the same name or text in %s",
	(language) => {
		const texts = articles.flatMap(({ name, title, description }) => [
			name,
			title[language],
			description[language],
		]);
		// indexOf finds the first copy, so each later one is kept as an offender.
		expect(texts.filter((text, at) => texts.indexOf(text) !== at)).toEqual([]);
	},
);

test("the shares of the fibres add up to 100%, the largest first", () => {
	const sewn = articles.filter(({ notes }) => !notes);
	for (const { name, composition, lining } of sewn)
		for (const shares of [composition, lining ?? composition]) {
			// Object.values keeps the order in which the article lists its fibres.
			const parts = Object.values(shares);
			const sorted = parts.toSorted((a, b) => b - a);
			// The name is compared with itself only to show up in a failure.
			expect([name, sum(parts), parts]).toEqual([name, 100, sorted]);
		}
});

test.each(["it", "pl", "hu"])(
	"reduced prices are lower than full prices in %s",
	(country) => {
		for (const article of articles) {
			const { basePrice, specialPrice, salesPrice } = pricesIn(
				country,
				article,
			);
			// A missing price becomes an empty list, which flat removes.
			const prices = [basePrice, specialPrice ?? [], salesPrice ?? []].flat();
			// Equal prices fail too: 100, 80, 80 shrinks to 100, 80 in the set.
			expect(prices).toEqual([...new Set(prices)].sort((a, b) => b - a));
		}
	},
);

test("every picture can be drawn", () => {
	const designs = [
		...products.map(designOf),
		...Object.values(scenes).flatMap(({ garments }) => garments),
	];
	// A missing number would end up as one of these words in the drawing.
	const broken = designs.filter((design) =>
		/NaN|undefined|Infinity/.test(garment(design)),
	);
	expect(broken).toEqual([]);
});

function sum(numbers: number[]): number {
	return numbers.reduce((total, number) => total + number, 0);
}
