import { expect, test } from "vitest";
import { afterFailedChange, faultOfCart } from "./failedChange";

test.each([
	[{ type: "CartError", reason: "notFound" }, "gone"],
	[{ type: "CartError", reason: "invalid" }, "broken"],
	[{ type: "CartError", reason: "other" }, null],
	[{ type: "RuntimeError" }, "broken"],
	[{ type: "InsufficientStockError" }, null],
])("after %j the cart is %s", (error, fault) => {
	expect(faultOfCart({ responseJSON: { errors: [error] } })).toBe(fault);
});

test.each([
	["the shop has done it all the same", "unclear", true, false, "succeed"],
	["it can be sent again", "unclear", false, false, "repeat"],
	["but only once", "unclear", false, true, "fail"],
	["nobody knows", "unclear", undefined, false, "fail"],
	["the shop has said no", "refused", false, false, "fail"],
] as const)("%s", (_name, verdict, isShown, isRepeated, next) => {
	expect(afterFailedChange({ verdict, isShown, isRepeated })).toBe(next);
});
