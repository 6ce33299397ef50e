/*
 * Checks which range a price facet gives as selected, and that it offers a moderate number of
 * steps.
 */
import { expect, test } from "vitest";
import AlgoliaFacets from "./AlgoliaFacets";

test.each([
	[0, 50, [[0, 50]]],
	[0, 121, []],
	[20, 121, [[20, 121]]],
])("the prices from %i to %i are the selection %j", (low, high, selection) => {
	const facets = new AlgoliaFacets();
	// The ends are rounded outwards to 0 and 121, so the second case covers all prices and selects
	// nothing.
	const counts = { rangePriceFilter: { min: 0.5, max: 120.1 } };
	facets.set(facets.parse(counts), { parse: true });
	const prices = facets.at(0);
	expect(prices.getSelectedValues()).toEqual([]);
	prices.getValues().selectRange(low, high);
	expect(prices.getSelectedValues()).toEqual(selection);
	const { length } = prices.getValues();
	expect(length).toBeGreaterThan(5);
	expect(length).toBeLessThan(25);
});
