/*
 * Checks the language helpers, the localized texts, the dates and the country's values against one
 * shared context. The setup runs once, so the tests depend on their order: the first needs a run
 * in which no language was chosen, and its `setLanguage("en")` stays in force for the later ones.
 * The country's settings are likewise absent until a later test puts a record on the context, and
 * that record then stays there.
 */
import context from "ambientbox";
import { Emitter, Model } from "modelbase";
import { Settings } from "prefkeep";
import { beforeAll, expect, test, vi } from "vitest";
import { fillConfiguration } from "../../../../../app/configuration";
import { load } from "../../../localizations";
import { isCurvy, setCurvy } from "../device/curvy";
import dayjs from "../helpers/dates";
import { getCurrencyIso, getWarehouseId, isSalesPeriod } from "./countryRecord";
import {
	getLanguage,
	getLanguageName,
	getLanguagesArray,
	getWhitelistedLanguage,
	isWhitelistLanguage,
	setLanguage,
} from "./languages";
import { getL, l } from "./localizations";

beforeAll(async () => {
	fillConfiguration();
	localStorage.clear();
	context.settings = new Settings();
	context.pubsub = new Emitter();
	await Promise.all(["en", "it", "es"].map(load));
});

test("texts, in-store texts, dates and the page follow the language, Italian before any choice", () => {
	// This call must come first: it finds no stored language, falls back to `env.ITALIAN_LANGUAGE`
	// and, through `apply`, sets the `context.locale` that the next line reads.
	expect(getLanguage()).toBe("it");
	expect(context.locale).toBe("it");
	expect(l("COUNTRIES->ES")).toBe("Spagna");
	expect(dayjs("2024-03-05").format("D MMMM")).toBe("5 marzo");

	setLanguage("en");
	// `setLanguage` hands over the plain "en"; the "s|" in front comes from the settings store.
	expect(localStorage.getItem("language")).toBe("s|en");
	expect(context.locale).toBe("en");
	expect(document.documentElement.lang).toBe("en");
	expect(l("COUNTRIES->ES")).toBe("Spain");
	expect(getL("es")("COUNTRIES->ES")).toBe("España");
	expect(dayjs("2024-03-05").format("L, D MMMM")).toBe("05/03/2024, 5 March");
});

// A missing country uses the default list. So does "constructor", because the lookup accepts own
// keys alone and not what an object inherits.
test.each([
	["en", "de", true],
	["es", "de", false],
	["it", "it", true],
	["en", "it", false],
	["en", undefined, true],
	["en", "constructor", true],
])(
	"the language %s is offered in the country %s: %s",
	(language, country, spoken) => {
		expect(isWhitelistLanguage(language, country)).toBe(spoken);
	},
);

test("a country offers what its settings list, in the order of the names", () => {
	const settingsOf = (countryCode: string, languages?: string[]) =>
		Object.assign(new Model({ languages: languages?.map((id) => ({ id })) }), {
			params: { countryCode },
		});
	const spain = settingsOf("es", ["es", "en"]);
	const codes = (options: Parameters<typeof getLanguagesArray>[0]) =>
		getLanguagesArray(options).map(({ value }) => value);
	// The settings list es before en, but the result follows the name table, which has en first.
	expect(codes({ countrySettings: spain })).toEqual(["en", "es"]);
	expect(codes({ countrySettings: spain, whitelist: true })).toEqual(["es"]);
	expect(codes({ countrySettings: settingsOf("de") })).toEqual([]);
	expect(codes({})).toEqual([]);
	expect(getLanguageName("es")).toBe("Español");
	// The name lookup is case-sensitive, while `getWhitelistedLanguage` lowers the code first.
	expect(getLanguageName("EN")).toBeNull();
	expect(getWhitelistedLanguage("EN", "de")).toBe("en");
	expect(getWhitelistedLanguage("en", "es")).toBe("es");
});

test("without the country's settings, the values of the home country apply", () => {
	const values = () => [getCurrencyIso(), getWarehouseId(), isSalesPeriod()];
	expect(values()).toEqual(["EUR", "10001", false]);
	// An empty currency and a null warehouse count as missing, so the home values remain; the
	// sales period is taken from the record.
	const record = {
		getCurrency: () => "",
		getWarehouseId: () => null,
		isSalesPeriod: () => true,
	};
	Object.assign(context, { countrySettings: record });
	expect(values()).toEqual(["EUR", "10001", true]);
});

test("a change of the size range raises one event", () => {
	const onChange = vi.fn();
	context.pubsub.on("change:curvy", onChange);
	setCurvy(false);
	setCurvy(true);
	// Setting the same value again is no change, so `onChange` hears only of the step from false
	// to true.
	setCurvy(true);
	expect(isCurvy()).toBe(true);
	expect(onChange).toHaveBeenCalledExactlyOnceWith(true);
});
