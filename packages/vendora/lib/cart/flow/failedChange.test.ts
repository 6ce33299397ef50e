import { expect, test } from "vitest";
import { afterFailedChange, faultOfCart } from "./failedChange";

test.each([
	[{ type: "CartError", reason: "notFound" }, "gone"],
	[{ type: "CartError", reason: "invalid" }, "broken"],
	[{ type: "CartError", reason: "other" }, null],
	[{ type: "RuntimeError" }, "broken"],
	[{ type: "InsufficientStockError" }, null],
])("the error %j means that the cart is '%s'", (error, fault) => {
	expect(faultOfCart({ responseJSON: { errors: [error] } })).toBe(fault);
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
		expect(afterFailedChange({ verdict, isShown, isRepeated })).toBe(next);
	},
);
