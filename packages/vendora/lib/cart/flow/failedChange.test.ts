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
	["an unclear change that was made", "unclear", true, false, "succeed"],
	["one that wasn't made", "unclear", false, false, "repeat"],
	["one that was sent twice already", "unclear", false, true, "fail"],
	["one of which the cart can't tell", "unclear", undefined, false, "fail"],
	["a change that was refused", "refused", false, false, "fail"],
	["a refusal of its second arrival", "refused", true, false, "succeed"],
] as const)("after %s", (_name, verdict, isShown, isRepeated, next) => {
	expect(afterFailedChange({ verdict, isShown, isRepeated })).toBe(next);
});
