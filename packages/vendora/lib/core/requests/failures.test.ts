import { expect, test } from "vitest";
import { judge } from "./failures";

test.each([
	[{ status: 0, statusText: "abort" }, "off"],
	[{ status: 0, statusText: "timeout" }, "silent"],
	[{ status: 0, statusText: "error" }, "unclear"],
	[{ status: 500 }, "unclear"],
	[{ status: 401 }, "unclear"],
	[{ status: 404 }, "gone"],
	[{ status: 400 }, "refused"],
])("%j is %s", (failure, verdict) => {
	expect(judge(failure)).toBe(verdict);
});
