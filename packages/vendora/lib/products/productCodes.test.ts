/*
 * Checks how codes are told apart by their digits and their length.
 */
import { expect, test } from "vitest";
import { isAccessory, isSku, matchCode } from "./productCodes";

// Digits two and three decide: 6501234261001 gives 50, which is listed, but 6491234261001 gives
// 49, which isn't.
test.each([
	["6501234261001", true],
	[6501234261001, true],
	["6491234261001", false],
	["6xx1234261001", false],
	["", false],
	[undefined, false],
])("%s is an accessory: %s", (code, wanted) => {
	expect(isAccessory(code)).toBe(wanted);
});

test("tells the code of a size from the code of a product", () => {
	expect(isSku("00012342610011")).toBe(true);
	expect(isSku(12345678901234)).toBe(true);
	expect(isSku("0001234261001")).toBe(false);
	expect(isSku({})).toBe(false);
	// Of the sixteen digits in a row, the first thirteen are taken.
	expect(matchCode("p-0001234261001456-abito")).toBe("0001234261001");
	expect(matchCode("000123426100")).toBeNull();
});
