/*
 * Checks which fields a gift card reports as wrong when it is bought, and that its code matters
 * only for certain actions.
 */
import { expect, test } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import GiftCard from "./GiftCard";

useApp({ shop: "none", country: {} });

const present = {
	amount: 50,
	nameFrom: "Nonna",
	nameTo: "Giulia",
	email: "giulia@calvory.example",
	emailCheck: "giulia@calvory.example",
};

// Each row changes a valid present and lists the expected fields in order. A missing amount counts
// as 0, which is both absent and below the range, so "amountText" comes twice.
test.each([
	["all fields filled", {}, []],
	["no amount", { amount: undefined }, ["amountText", "amountText"]],
	["half a euro", { amount: 25.5 }, ["amountText"]],
	["more than the country allows", { amount: 1001 }, ["amountText"]],
	["two different emails", { emailCheck: "x@y.it" }, ["emailCheck"]],
	["no email", { email: "", emailCheck: "" }, ["email", "emailCheck"]],
	["no names", { nameFrom: "", nameTo: "" }, ["nameFrom", "nameTo"]],
])(
	"the check of a new gift card finds the wrong fields: %s",
	(_, change, fields) => {
		const faults = new GiftCard().validate(
			{ ...present, ...change },
			{ action: GiftCard.GIFTCARD_ACTION_BUY },
		);
		expect((faults ?? []).map(({ field }) => field)).toEqual(fields);
	},
);

test("the code is mandatory for a check of the balance", () => {
	const card = new GiftCard({ code: "" });
	// Without an action nothing is checked, so even an empty code passes.
	expect(card.isValid()).toBe(true);
	expect(card.isValid({ action: GiftCard.GIFTCARD_ACTION_CHECK })).toBe(false);
});
