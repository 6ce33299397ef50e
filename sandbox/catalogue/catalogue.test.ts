import { expect, test } from "vitest";
import { scenes } from "../content/scenes";
import { garment } from "../garments/pictures";
import { categories, isAccessory } from "./categories";
import { languages } from "./languages";
import { designOf } from "./pictures";
import { pricesIn } from "./prices";
import { products } from "./products";

const articles = categories.flatMap((category) => category.articles);

/** The families by which the app knows an accessory. */
const accessories =
	"50 51 52 53 54 55 56 57 58 59 60 61 65 66 67 70 71 72 73 74 75 76 79 80 81 85 86 87 98 99";

test("codes say what a product is, and no two are the same", () => {
	const codes = products.map(({ code }) => code);
	const skus = products.flatMap(({ sizes }) => sizes.map(({ sku }) => sku));
	expect(codes.filter((code) => !/^\d{13}$/.test(code))).toEqual([]);
	expect(skus.filter((sku) => !/^\d{14}$/.test(sku))).toEqual([]);
	expect(new Set([...codes, ...skus]).size).toBe(codes.length + skus.length);
	for (const category of categories)
		expect(accessories.includes(category.family)).toBe(isAccessory(category));
});

test.each(languages)("no article repeats another's words in %s", (language) => {
	const texts = articles.flatMap(({ name, title, description }) => [
		name,
		title[language],
		description[language],
	]);
	expect(texts.filter((text, at) => texts.indexOf(text) !== at)).toEqual([]);
});

test("what a label says adds up", () => {
	const sewn = articles.filter(({ notes }) => !notes);
	for (const { name, composition, lining } of sewn)
		for (const shares of [composition, lining ?? composition]) {
			const parts = Object.values(shares);
			const sorted = parts.toSorted((a, b) => b - a);
			expect([name, sum(parts), parts]).toEqual([name, 100, sorted]);
		}
});

test.each(["it", "pl", "hu"])(
	"reductions reduce the price in %s",
	(country) => {
		for (const article of articles) {
			const { basePrice, specialPrice, salesPrice } = pricesIn(
				country,
				article,
			);
			const prices = [basePrice, specialPrice ?? [], salesPrice ?? []].flat();
			expect(prices).toEqual([...new Set(prices)].sort((a, b) => b - a));
		}
	},
);

test("every picture can be drawn", () => {
	const designs = [
		...products.map(designOf),
		...Object.values(scenes).flatMap(({ garments }) => garments),
	];
	const broken = designs.filter((design) =>
		/NaN|undefined|Infinity/.test(garment(design)),
	);
	expect(broken).toEqual([]);
});

function sum(numbers: number[]): number {
	return numbers.reduce((total, number) => total + number, 0);
}
