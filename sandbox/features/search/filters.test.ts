/*
 * Checks which filters match one sample dress, and which malformed texts are refused.
 */
import { expect, test } from "vitest";
import { parseFilters, parseNumericFilters } from "./filters";

/**
 * The name contains a quote and a backslash, the two characters that need escaping in a quoted
 * value.
 */
const dress = { name: ["l'abito \\ 1"], size: ["42", "44"], price: [49.9] };

// The case with AND before OR is true only if AND binds more tightly: size 40 fails, but the price
// alone is enough.
test.each([
	["size:'44'", true],
	["size:'4'", false],
	["(size:'40' OR size:'42') AND (price:10 TO 49.9)", true],
	["(size:'42') AND (price:50 TO 60)", false],
	["size:'40' AND size:'42' OR price:0 TO 50", true],
	["name:'l\\'abito \\\\ 1'", true],
	["nothing:'here'", false],
])("the filter %s finds the dress: %s", (filters, isWanted) => {
	expect(parseFilters(filters)(dress)).toBe(isWanted);
});

test.each([
	[["price>=49.9", "price<50"], true],
	[["price<10", "price>=0"], false],
	[[["price<10", "price:40 TO 50"]], true],
	["price!=49.9", false],
])("the numeric filter %j finds the dress: %s", (filters, isWanted) => {
	expect(parseNumericFilters(filters)(dress)).toBe(isWanted);
});

test.each(["", "size:42", "(size:'42'", "size:'42' size:'44'", "size:'4"])(
	"the filter %j is refused",
	(filters) => {
		expect(() => parseFilters(filters)).toThrow("400");
	},
);
