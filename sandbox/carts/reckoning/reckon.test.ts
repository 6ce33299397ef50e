/*
 * Checks the sums of `reckon` with the real promotions and a real coupon, but with goods, delivery
 * terms and a loyalty card of its own. A table covers whole carts, one row a case, with the row's
 * changes laid over the common `terms`. Two further tests look at the single lines and at the tax.
 * All amounts are in cents.
 */
import { expect, test } from "vitest";
import { findCoupon } from "./coupons";
import type { Goods } from "./Goods";
import type { Loyalty } from "./loyalty";
import { promotions } from "./promotions";
import { reckon, type Terms } from "./reckon";

const coat: Goods = {
	quantity: 1,
	price: 39900,
	isInSales: false,
	isGiftCard: false,
	category: "102",
};
const blazer = { ...coat, price: 16030, isInSales: true };
const knit = { ...coat, price: 8990, category: "106" };
const scarf = { ...coat, price: 2990 };
const giftCard = { ...coat, price: 5000, isGiftCard: true };

const terms: Terms = {
	offers: promotions,
	delivery: { cost: 590, freeFrom: 5000 },
	taxPercent: 22,
	giftCards: [],
};

/**
 * 1240 points reach the first two steps but not the third, so a wanted 5000 has no effect. With 0
 * no step matches, and no points are spent.
 */
const loyalty: Loyalty = {
	usablePoints: 1240,
	steps: [
		{ points: 500, discount: 1000 },
		{ points: 1000, discount: 2500 },
		{ points: 1500, discount: 5000 },
	],
	wanted: 0,
	pointsAtFullPrice: 1,
	pointsInSales: 0.5,
};

/**
 * Small letters and a space at the end make these cases depend on `findCoupon` trimming the code
 * and turning it into capitals. `flatMap` drops an undefined result, which leaves no offer at all.
 */
const withCoupon = {
	offers: [findCoupon("benvenuta10 ")].flatMap((coupon) => coupon ?? []),
};
const pays = (...balances: number[]) => ({
	giftCards: balances.map((balance, index) => ({ code: `${index}`, balance })),
});

test.each<[string, Goods[], Partial<Terms>, (number | "free")[]]>([
	// Expected: the price of the goods, the discount, the delivery, the total, the rest to pay.
	["nothing", [], {}, [0, 0, 0, 0, 0]],
	[
		"a coat and a blazer in the sales",
		[coat, blazer],
		{},
		[55930, 0, 0, 55930, 55930],
	],
	["too little for free delivery", [scarf], {}, [2990, 0, 590, 3580, 3580]],
	[
		"just enough for free delivery",
		[{ ...scarf, price: 5000 }],
		{},
		[5000, 0, 0, 5000, 5000],
	],
	["one knit", [knit], {}, [8990, 0, 0, 8990, 8990]],
	["two knits", [{ ...knit, quantity: 2 }], {}, [17980, 3596, 0, 14384, 14384]],
	[
		"two knits among five pieces",
		[
			{ ...knit, quantity: 2 },
			{ ...scarf, quantity: 3 },
		],
		{},
		[26950, 3596 + 2335, 0, 21019, 21019],
	],
	[
		"two knits and a coupon, which replaces the promotion",
		[{ ...knit, quantity: 2 }],
		withCoupon,
		[17980, 1798, 0, 16182, 16182],
	],
	[
		"a coupon that ends the free delivery",
		[{ ...scarf, price: 5200 }],
		withCoupon,
		[5200, 520, 590, 5270, 5270],
	],
	["a gift card alone", [giftCard], withCoupon, [5000, 0, 0, 5000, 5000]],
	[
		"a gift card beside a scarf",
		[giftCard, scarf],
		{},
		[7990, 0, 590, 8580, 8580],
	],
	[
		"a discount for points",
		[coat],
		{ loyalty: { ...loyalty, wanted: 2500 } },
		[39900, 0, 0, 37400, 37400],
	],
	[
		"more than the points allow",
		[coat],
		{ loyalty: { ...loyalty, wanted: 5000 } },
		[39900, 0, 0, 39900, 39900],
	],
	[
		"points for goods in the sales",
		[blazer],
		{ loyalty: { ...loyalty, wanted: 1000 } },
		[16030, 0, 0, 16030, 16030],
	],
	[
		"two gift cards that pay a part",
		[coat],
		pays(5000, 2500),
		[39900, 0, 0, 39900, 32400],
	],
	[
		"gift cards that pay everything",
		[scarf],
		pays(3000, 2500),
		[2990, 0, 590, 3580, 0],
	],
])("%s", (_, goods, changes, expected) => {
	const bill = reckon(goods, { ...terms, ...changes });
	// Only offers count as reductions: 2500 bought with points lowers the total from 39900 to
	// 37400 while `off` stays 0.
	const off = bill.reductions.reduce((sum, { amount }) => sum + amount, 0);
	const { subTotal, deliveryCost, total, remainingToPay } = bill;
	expect([subTotal, off, deliveryCost, total, remainingToPay]).toEqual(
		expected,
	);
	// Splitting a discount rounds its parts, and this sum would show a cent that was lost or added
	// on the way.
	const lines = bill.lines.reduce((sum, { total }) => sum + total, 0);
	expect(lines + deliveryCost).toBe(total);
});

test("a line lists its price before and after each discount, and its points", () => {
	const goods = [{ ...knit, quantity: 2 }, { ...scarf, quantity: 3 }, blazer];
	const { lines } = reckon(goods, {
		...terms,
		loyalty: { ...loyalty, wanted: 1000 },
	});
	const steps = lines.map(({ reductions }) =>
		reductions.map(({ offer, from, to }) => [offer.code, from, to]),
	);
	expect(steps).toEqual([
		[
			["KNIT2", 17980, 14384],
			["FIVE10", 14384, 12946],
		],
		[["FIVE10", 8970, 8073]],
		[["FIVE10", 16030, 14427]],
	]);
	// The 1000 is split over knits and scarves by their totals, 12946 and 8073, which gives 616
	// and 384. The blazer is in the sales and keeps its 14427.
	expect(lines.map(({ total }) => total)).toEqual([12330, 7689, 14427]);
	// The 500 points are split in the same proportion as the discount they buy.
	expect(lines.map(({ spentPoints }) => spentPoints)).toEqual([308, 192, 0]);
	// Points are rounded down: 12330 cents give 123. The blazer earns at half the rate, so 14427
	// cents give 72.
	expect(lines.map(({ earnedPoints }) => earnedPoints)).toEqual([123, 76, 72]);
});

test("the tax is a part of the price, and gift cards have none", () => {
	// The coat's 12200 includes 22% tax, so it is 10000 without. The gift card's 5000 stays out of
	// the sum.
	expect(reckon([{ ...coat, price: 12200 }, giftCard], terms).tax).toBe(2200);
});
