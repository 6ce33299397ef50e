/*
 * Checks the two decisions after a failed change: whether the cart itself is broken, and whether
 * the change counts as made, is sent again or fails.
 */
import { expect, test } from "vitest";
import { afterFailedChange, isCartBroken } from "./failedChange";

test.each([
	[{ type: "CartError", reason: "invalid" }, true],
	[{ type: "CartError", reason: "other" }, false],
	[{ type: "RuntimeError" }, true],
	[{ type: "InsufficientStockError" }, false],
])("the error %j means that the cart is broken: %s", (error, isBroken) => {
	// Only the first entry of `errors` is looked at.
	expect(isCartBroken({ responseJSON: { errors: [error] } })).toBe(isBroken);
});

test.each([
	["an unclear change that was made", "unclear", true, false, "succeed"],
	["an unclear change that wasn't made", "unclear", false, false, "repeat"],
	[
		"an unclear change that was already sent twice",
		"unclear",
		false,
		true,
		"fail",
	],
	[
		"an unclear change when the cart can't be read",
		"unclear",
		undefined,
		false,
		"fail",
	],
	["a change that was refused", "refused", false, false, "fail"],
	[
		"a change that arrived twice and was refused the second time",
		"refused",
		true,
		false,
		"succeed",
	],
] as const)(
	"what the app does after %s",
	(_name, verdict, isShown, isRepeated, next) => {
		// `wasShown` is left out and so is false. If it were true, the refused change that is
		// shown would fail, as the cart would prove nothing.
		expect(afterFailedChange({ verdict, isShown, isRepeated })).toBe(next);
	},
);
