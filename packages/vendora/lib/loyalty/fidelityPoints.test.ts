import context from "ambientbox";
import { expect, test } from "vitest";
import CountrySettings from "../core/country/CountrySettings";
import ProductPrice from "../products/ProductPrice";
import { getFidelityPointsFromPrice } from "./fidelityPoints";

test.each([
	[59.9, 59],
	["59.9", 59],
	["no price", 0],
	[0, 0],
	[-1.5, -1.5],
	[null, null],
])("%s earns %s points", (value, points) => {
	context.countrySettings = createSettings();
	expect(getFidelityPointsFromPrice(value)).toBe(points);
});

test.each([
	["sales", undefined, 35],
	["sales", 80, 35],
	[false, 80, 80],
	[false, undefined, 100],
] as const)(
	"a product earns the points of its price: sale %s, special price %s",
	(sales, specialPrice, points) => {
		context.countrySettings = createSettings(sales);
		const price = new ProductPrice(
			{
				basePrice: 100,
				salesPrice: 70,
				specialPrice,
				isSpecialPrice: Boolean(specialPrice),
			},
			{ params: { countryCode: "it", productCode: "1" } },
		);
		expect(getFidelityPointsFromPrice(price, !sales)).toBe(points);
	},
);

function createSettings(sales: "sales" | false = false) {
	return new CountrySettings({ sales }, { params: { countryCode: "it" } });
}
