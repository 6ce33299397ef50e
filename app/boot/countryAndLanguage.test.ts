import context from "ambientbox";
import { Emitter, Model } from "modelbase";
import { Settings } from "prefkeep";
import { CountrySettingsController, utils } from "vendora";
import { beforeEach, expect, test, vi } from "vitest";
import { fillConfiguration } from "../configuration";
import { loadTexts } from "../localizations/loadTexts";
import { followCountryAndLanguage } from "./countryAndLanguage";

const restart = vi.fn();
const logout = vi.fn();
/** Each call answers a request for a country's settings, in the order of the requests. */
let answers: ((...result: unknown[]) => void)[];

vi.spyOn(
	CountrySettingsController,
	"fetchCountrySettingsAndWait",
).mockImplementation((_country, ...args) => {
	answers.push(args.at(-1) as (typeof answers)[number]);
});

beforeEach(async () => {
	vi.clearAllMocks();
	answers = [];
	fillConfiguration();
	await loadTexts("it");
	Object.assign(context, {
		auth: { isLoggedIn: () => true, logout },
		countrySettings: settingsOf("it", "it"),
		models: {},
		pubsub: new Emitter(),
		settings: new Settings(),
	});
	utils.setCountryCode("it");
	utils.setLanguage("it");
	followCountryAndLanguage(context, () => {});
	context.pubsub.off("app:restart").on("app:restart", restart);
});

function settingsOf(countryCode: string, ...languages: string[]) {
	const model = new Model({ languages: languages.map((id) => ({ id })) });
	return Object.assign(model, { params: { countryCode } });
}

const chosen = () => [utils.getCountryCode(), utils.getLanguage()];

test("of two countries chosen quickly the last one counts, and the customer is signed out", () => {
	context.pubsub.trigger("change:country", "es");
	context.pubsub.trigger("change:country", "de");
	answers.at(-1)?.(null, settingsOf("de", "de", "en"));
	answers.at(-2)?.(null, settingsOf("es", "es"));
	expect(chosen()).toEqual(["de", "en"]);
	expect(restart).toHaveBeenCalledOnce();
	expect(logout).toHaveBeenCalled();
});

test("choosing the current country changes nothing", () => {
	context.pubsub.trigger("change:country", "it");
	expect(answers).toEqual([]);
	expect(logout).not.toHaveBeenCalled();
});

test("a country without settings gets its own language, and the app restarts once", () => {
	context.pubsub.trigger("change:country", "es");
	answers.at(-1)?.(null, settingsOf("es"));
	expect(chosen()).toEqual(["es", "es"]);
	expect(restart).toHaveBeenCalledOnce();

	Object.assign(context, { countrySettings: settingsOf("es") });
	context.pubsub.trigger("change:language");
	answers.at(-1)?.(null, settingsOf("es"));
	expect(restart).toHaveBeenCalledOnce();
});

test("when a country's settings can't be read, the language stays and the customer is told", () => {
	const hear = vi.fn();
	context.pubsub.on("error", hear);
	const error = new Error("timeout");
	context.pubsub.trigger("change:country", "es");
	answers.at(-1)?.(error);
	expect(hear).toHaveBeenCalledExactlyOnceWith(error);
	expect(chosen()).toEqual(["es", "it"]);
	expect(restart).not.toHaveBeenCalled();
});
