import { expect, test } from "vitest";
import { isRefused, judge } from "./failures";

/** Errors in the forms that the shop, its sign-in and a gateway give them. */
const ofShop = { errors: [{ type: "UnknownIdentifierError" }] };
const ofSignIn = { error: "invalid_grant", error_description: "Denied" };
const ofGateway = { message: "no route found with those values" };
const page = "<html><h1>404 Not Found</h1></html>";

test.each([
	[{ status: 0, statusText: "abort" }, "cancelled"],
	[{ status: 0, statusText: "timeout" }, "silent"],
	[{ status: 0, statusText: "error" }, "unclear"],
	[{ status: 500 }, "unclear"],
	[{ status: 401 }, "unclear"],
	[{ status: 401, ...ofShop }, "refused"],
	[{ status: 404, ...ofShop }, "gone"],
	[{ status: 404, responseText: "{…}", responseJSON: ofShop }, "gone"],
	[{ status: 404, responseText: "{…}", responseJSON: ofGateway }, "unclear"],
	[{ status: 404, responseText: page }, "unclear"],
	[{ status: 400, ...ofShop }, "refused"],
	[{ status: 400, responseText: page }, "unclear"],
	[{ status: 403, responseText: "{…}", responseJSON: ofGateway }, "unclear"],
])("the failure %j is judged as '%s'", (failure, verdict) => {
	expect(judge(failure)).toBe(verdict);
});

test.each([
	["the shop", 403, true, ofShop],
	["the shop's sign-in", 400, true, ofSignIn],
	["a gateway", 403, false, ofGateway],
	["a firewall's page", 403, false, undefined],
	// A new token helps, also when a gateway has refused the old one.
	["a gateway that wants another token", 401, true, ofGateway],
	["the shop, with a status that isn't asked for,", 409, false, ofShop],
])(
	"a refusal by %s with the status %i counts: %s",
	(_who, status, isCounted, answer) => {
		const failure = { status, responseText: "…", responseJSON: answer };
		expect(isRefused(failure, [400, 401, 403])).toBe(isCounted);
	},
);
