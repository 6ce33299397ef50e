/*
 * Checks how failures are sorted by status, body and error type. The first table covers the
 * verdicts of `judge`, the second one `isRefused`, which also needs a list of statuses.
 */
import { expect, test } from "vitest";
import { isRefused, judge } from "./failures";

/** Refusals in some of their forms. */
const ofShop = { errors: [{ type: "UnknownIdentifierError" }] };
const ofSignIn = { error: "invalid_grant" };
/**
 * With a status other than 404, it takes both this type and this reason to count as "gone".
 * `ofProduct` has the same reason but another type, so its 400 is "refused".
 */
const unknown = { errors: [{ type: "CartError", reason: "notFound" }] };
const ofProduct = {
	errors: [{ type: "UnknownIdentifierError", reason: "notFound" }],
};
const withMessage = { message: "Forbidden" };
/**
 * The leading "<" marks it as a web page, whatever the heading says.
 */
const page = "<html><h1>404 Not Found</h1></html>";

// The same page gives three results to compare: with 404 it is "gone", because that status counts
// in any form, but with 400 or 401 it is "unclear". The statuses 408 and 429 are "unclear" even
// without a page.
test.each([
	[{ status: 0, statusText: "abort" }, "cancelled"],
	[{ status: 0, statusText: "timeout" }, "silent"],
	[{ status: 0, statusText: "error" }, "unclear"],
	[{ status: 500 }, "unclear"],
	[{ status: 401 }, "refused"],
	[{ status: 401, responseText: page }, "unclear"],
	[{ status: 404, ...ofShop }, "gone"],
	[{ status: 404, responseText: "" }, "gone"],
	[{ status: 404, responseText: page }, "gone"],
	[{ status: 400, responseText: "{…}", responseJSON: unknown }, "gone"],
	[{ status: 400, ...ofShop }, "refused"],
	[{ status: 400, responseText: "{…}", responseJSON: ofProduct }, "refused"],
	[{ status: 400, responseText: "Invalid coupon" }, "refused"],
	[{ status: 400, responseText: page }, "unclear"],
	[{ status: 403, responseText: "{…}", responseJSON: withMessage }, "refused"],
	[{ status: 408, responseText: "" }, "unclear"],
	[{ status: 429, responseText: "{…}", responseJSON: withMessage }, "unclear"],
])("the failure %j is judged as '%s'", (failure, verdict) => {
	expect(judge(failure)).toBe(verdict);
});

test.each([
	["the shop", 403, true, "{…}", ofShop],
	["a sign-in that only names the error", 400, true, "{…}", ofSignIn],
	["an answer without a body", 401, true, "", undefined],
	["a firewall's page", 403, false, page, undefined],
	["the shop, with a status that isn't asked for,", 409, false, "{…}", ofShop],
])(
	"a refusal by %s with the status %i counts: %s",
	(_who, status, isCounted, responseText, responseJSON) => {
		const failure = { status, responseText, responseJSON };
		expect(isRefused(failure, [400, 401, 403])).toBe(isCounted);
	},
);
