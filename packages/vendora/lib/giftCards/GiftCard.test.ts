import context from "ambientbox";
import { Settings } from "prefkeep";
import { CountrySettings, utils } from "vendora";
import { beforeAll, expect, test } from "vitest";
import { fillConfiguration } from "../../../../app/configuration";
import { load } from "../../localizations";
import GiftCard from "./GiftCard";

beforeAll(async () => {
	fillConfiguration("");
	context.settings = new Settings();
	context.countrySettings = new CountrySettings(
		{},
		{ params: { countryCode: "it" } },
	);
	utils.setCountryCode("it");
	utils.setLanguage("en");
	await load("en");
});

const present = {
	amount: 50,
	nameFrom: "Nonna",
	nameTo: "Giulia",
	email: "giulia@calvory.example",
	emailCheck: "giulia@calvory.example",
};

test.each([
	["all fields filled", {}, []],
	["no amount", { amount: undefined }, ["amountText", "amountText"]],
	["half a euro", { amount: 25.5 }, ["amountText"]],
	["more than the country allows", { amount: 1001 }, ["amountText"]],
	["two different emails", { emailCheck: "x@y.it" }, ["emailCheck"]],
	["no email", { email: "", emailCheck: "" }, ["email", "emailCheck"]],
	["no names", { nameFrom: "", nameTo: "" }, ["nameFrom", "nameTo"]],
])("a gift card to buy with %s", (_, change, fields) => {
	const faults = new GiftCard().validate(
		{ ...present, ...change },
		{ action: GiftCard.GIFTCARD_ACTION_BUY },
	);
	expect((faults ?? []).map(({ field }) => field)).toEqual(fields);
});

test("the code is mandatory for a check of the balance", () => {
	const card = new GiftCard({ code: "" });
	expect(card.isValid()).toBe(true);
	expect(card.isValid({ action: GiftCard.GIFTCARD_ACTION_CHECK })).toBe(false);
});
