/*
 * Checks the rules for passwords and registrations on the records themselves, with no page and no
 * request. The configuration, settings and Italian texts are loaded once beforehand. Faults are
 * compared by field name and in order.
 */
import context from "ambientbox";
import { Settings } from "prefkeep";
import { loadTexts, Password, SignUp, User } from "vendora";
import { beforeAll, expect, test } from "vitest";
import { fillConfiguration } from "../../../../app/configuration";
import { isStrongPassword } from "./isStrongPassword";

beforeAll(async () => {
	fillConfiguration();
	context.settings = new Settings();
	await loadTexts("it");
});

// Rows two to five each break one rule: seven characters, no capital, no small letter, no digit.
// "Ègirasole7" fails because an accented capital is outside A to Z.
test.each([
	["Girasol7", true],
	["Giraso7", false],
	["girasole7", false],
	["GIRASOLE7", false],
	["Girasole", false],
	["Ègirasole7", false],
	["", false],
])("%j is strong: %s", (password, isStrong) => {
	expect(isStrongPassword(password)).toBe(isStrong);
});

test("a new password needs a customer and the same text twice", () => {
	expect(() => new Password()).toThrow("Password require user model");
	const password = new User({ email: "a@b.it" }).makeNewPassword();
	expect(password.url()).toMatch(/\/users\/a@b\.it\/password$/);
	const validate = (checkNewPassword: string) =>
		password
			.validate({
				currentPassword: "x",
				newPassword: "Girasole7",
				checkNewPassword,
			})
			?.map(({ field }) => field);
	expect(validate("Girasole7")).toBeUndefined();
	expect(validate("Girasole8")).toEqual(["checkNewPassword"]);
	// An empty repetition gives two faults for the same field, so callers can't expect one fault
	// per field.
	expect(validate("")).toEqual(["checkNewPassword", "checkNewPassword"]);
});

/**
 * Valid as it stands, so the faults in a row below come from its changes alone. Changing just the
 * password also faults the confirmation, which still says "Margherita5".
 */
const newcomer = {
	firstName: "Paola",
	lastName: "Neri",
	email: "paola.neri@calvory.example",
	password: "Margherita5",
	passwordConfirmation: "Margherita5",
	mobilePhone: "3495550171",
	privacy: true,
	newsletterProfiling: false,
	newsletter: false,
};

test.each([
	[{}, []],
	[
		{ newsletter: undefined, newsletterProfiling: null },
		["newsletterProfiling", "newsletter"],
	],
	[
		{ email: "paola", password: "margherita" },
		["email", "password", "passwordConfirmation"],
	],
	[{ privacy: false }, ["privacy"]],
])("a registration with %j has faults in %j", (changes, fields) => {
	const signUp = new SignUp();
	const faults = signUp.validate({ ...newcomer, ...changes }) ?? [];
	expect(faults.map(({ field }) => field)).toEqual(fields);
});
