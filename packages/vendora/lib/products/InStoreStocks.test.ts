/*
 * Checks that `parse` keeps a size as soon as its `values` has an entry, even one without a stock
 * level, and drops the others.
 */
import { expect, test } from "vitest";
import InStoreStocks from "./InStoreStocks";

test.each([
	["no list", {}, []],
	[
		"sizes that it lacks",
		{ stocks: [{ sku: "1" }, { sku: "2", values: [] }] },
		[],
	],
	["a size", { stocks: [{ sku: "1", values: [{ place: "floor" }] }] }, ["1"]],
])(
	"an answer with %s gives the sizes that the store has",
	(_answer, answer, skus) => {
		const stocks = new InStoreStocks();
		stocks.set(stocks.parse(answer) as []);
		expect(stocks.pluck("sku")).toEqual(skus);
	},
);
