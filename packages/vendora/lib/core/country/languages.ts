import { readRecords } from "../records/readRecords";
import { getCountryCode } from "./countries";
import { getCountryRecord } from "./countryRecord";
import { getLanguage } from "./currentLanguage";
import { type ListItem, NameTable } from "./nameTable";

export { getLanguage, setLanguage } from "./currentLanguage";

interface LanguagesOptions {
	/** Leaves out languages that the shop doesn't speak in that country. */
	whitelist?: boolean;
	countrySettings?: {
		params: { countryCode?: string };
		get(name: "languages"): { id: string }[] | undefined;
	};
}

const names = new NameTable({
	de: "LANGUAGES->DE",
	en: "LANGUAGES->EN",
	es: "LANGUAGES->ES",
	fr: "LANGUAGES->FR",
	it: "LANGUAGES->IT",
	ja: "LANGUAGES->JA",
	ko: "LANGUAGES->KO",
	ru: "LANGUAGES->RU",
});

export function getLanguageName(language = getLanguage()): string | null {
	return getLanguageObject(language)?.label ?? null;
}

/** The language as a select field offers it. */
export function getLanguageObject(language = getLanguage()): ListItem | null {
	return names.find(language);
}

/** The languages that a country's settings offer, by default those of the current country. */
export function getLanguagesArray({
	whitelist = false,
	countrySettings = getCountryRecord(),
}: LanguagesOptions = {}): ListItem[] {
	const country =
		countrySettings?.params.countryCode ?? env.ITALIAN_COUNTRY_CODE;
	const offered = readRecords<{ id: string }>(
		countrySettings?.get("languages"),
	);
	return names
		.list()
		.filter(({ value }) => offered.some(({ id }) => id === value))
		.filter(({ value }) => !whitelist || isWhitelistLanguage(value, country));
}

/**
 * The languages to choose from in the current country. Until its settings have arrived,
 * that is the current language alone.
 */
export function getLanguageChoices(): ListItem[] {
	const offered = getLanguagesArray({ whitelist: true });
	const current = getLanguageObject();
	return offered.length === 0 && current ? [current] : offered;
}

/** Whether the shop speaks the language in the country. */
export function isWhitelistLanguage(
	language: string,
	country?: string,
): boolean {
	return languagesOf(country).includes(language);
}

/** The language when the shop speaks it in the country, else the country's own. */
export function getWhitelistedLanguage(
	language = getLanguage(),
	country = getCountryCode(),
): string {
	const wanted = language.toLowerCase();
	if (isWhitelistLanguage(wanted, country)) return wanted;
	return languagesOf(country)[0] ?? env.ITALIAN_LANGUAGE;
}

function languagesOf(country = "default"): string[] {
	const { LANGUAGE_WHITELIST_BY_COUNTRY: languages } = env;
	const own = Object.hasOwn(languages, country) && languages[country];
	return own || languages.default;
}
