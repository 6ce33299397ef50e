/*
 * Checks that a price comes out the same whether it arrives as money records read by `Price` or as
 * plain numbers in a `ProductPrice`. Cart lines, offers and a second reading of the same object
 * are covered, too. The tests share the country settings made in `beforeAll`, and the first one
 * changes their `sales` in each round.
 */
import context from "ambientbox";
import { Settings } from "prefkeep";
import { beforeAll, expect, test } from "vitest";
import { fillConfiguration } from "../../../../app/configuration";
import CountrySettings from "../core/country/CountrySettings";
import Price, { initPrice } from "./Price";
import ProductPrice from "./ProductPrice";
import { PriceType } from "./priceTypes";

beforeAll(() => {
	fillConfiguration();
	context.settings = new Settings();
	context.countrySettings = new CountrySettings(
		{ currency: "EUR" },
		{ params: { countryCode: "it" } },
	);
});

/**
 * The records are in SEK and the country uses EUR, so a formatted text shows whether its currency
 * came from the record or from the defaults.
 */
const money = (value: number) => ({ value, currencyIso: "SEK" });

const describe = (price: Price | ProductPrice) => [
	price.getOriginalPrice(),
	price.getSellingPrice(),
	price.getDiscountPercentage(),
];

// The columns are the record, then the result outside the sales and during them. From 80 to 70 the
// discount is 10 / 80 = 12.5%, shown as "13%".
test.each([
	[{ basePrice: 59.9 }, [59.9, 59.9, "0%"], [59.9, 59.9, "0%"]],
	[
		{ basePrice: 59.9, salesPrice: 39.9 },
		[59.9, 59.9, "0%"],
		[59.9, 39.9, "33%"],
	],
	[{ basePrice: 100, specialPrice: 80 }, [100, 80, "20%"], [100, 80, "20%"]],
	[
		{ basePrice: 100, salesPrice: 70, specialPrice: 80 },
		[100, 80, "20%"],
		[80, 70, "13%"],
	],
])(
	"%j gives the same price in a list and in the live database, during the sales and outside of them",
	(values, without, within) => {
		const isSpecialPrice = "specialPrice" in values;
		const record = Object.fromEntries(
			Object.entries(values).map(([name, value]) => [name, money(value)]),
		);
		const params = { countryCode: "it", productCode: "1" };
		const live = new ProductPrice({ ...values, isSpecialPrice }, { params });
		for (const [sales, wanted] of [
			[false, without],
			["pre-sales", within],
		] as const) {
			context.countrySettings.set({ sales });
			// The listed price is read again in each round, while `live` is made once and must
			// follow the change of `sales` by itself.
			const listed = initPrice(
				{ ...record, isSpecialPrice },
				PriceType.Product,
			);
			expect(describe(listed)).toEqual(wanted);
			expect(describe(live)).toEqual(wanted);
			expect(listed.get("type")).toBe(live.type);
		}
	},
);

/**
 * The total of 150 is neither 2 × 70 nor 2 × 80, so the results below tell a total taken from the
 * line from one worked out per piece.
 */
const line = {
	quantity: 2,
	basePrice: money(100),
	salePrice: money(70),
	specialPrice: money(80),
	totalPrice: money(150),
	totalPriceWithoutDiscounts: money(200),
};

test.each([
	["V", [100, 100], [200, 150]],
	["S", [100, 70], [200, 140]],
	["SPV", [100, 80], [200, 160]],
	["SPS", [100, 70], [200, 140]],
	[undefined, [100, 70], [200, 150]],
	["other", [null, null], [null, null]],
])(
	"reads the price of a line of the cart that is sold as %s",
	(productSellingType, piece, total) => {
		const read = (source: PriceType) =>
			describe(new Price().read(line, { source, productSellingType }));
		expect(read(PriceType.CartEntryBase).slice(0, 2)).toEqual(piece);
		expect(read(PriceType.CartEntryTotal).slice(0, 2)).toEqual(total);
	},
);

test.each([
	["startPrice and endPrice", [100, 70, "30%"], "kr 70,00"],
	["diff", [30, 30, "0%"], "kr 30,00"],
	["", [0, 0, "0%"], "€ 0,00"],
])("reads an offer with %s", (names, wanted, text) => {
	const amounts = { startPrice: 100, endPrice: 70, diff: 30 };
	const record = Object.fromEntries(
		Object.entries(amounts)
			.filter(([name]) => names.includes(name))
			.map(([name, value]) => [name, money(value)]),
	);
	const price = initPrice(record, PriceType.PromoDiscount);
	expect(describe(price)).toEqual(wanted);
	expect(price.getFormattedSellingPrice()).toBe(text);
});

test("forgets the last price when it is read again", () => {
	const price = initPrice({ basePrice: money(100) }, PriceType.Product);
	// Reading starts from the defaults, so nothing of the 100 SEK stays and the currency is that
	// of the country again.
	price.read(undefined);
	expect(describe(price)).toEqual([null, null, "0%"]);
	expect(price.getFormattedOriginalPrice()).toBe("€ 0,00");
});
