import context from "ambientbox";
import { type ListItem, NameTable } from "./nameTable";

const KEY = "countryCode";

const names = new NameTable({
	at: "COUNTRIES->AT",
	be: "COUNTRIES->BE",
	bg: "COUNTRIES->BG",
	hr: "COUNTRIES->HR",
	cy: "COUNTRIES->CY",
	cz: "COUNTRIES->CZ",
	dk: "COUNTRIES->DK",
	ee: "COUNTRIES->EE",
	fi: "COUNTRIES->FI",
	fr: "COUNTRIES->FR",
	de: "COUNTRIES->DE",
	gr: "COUNTRIES->GR",
	hu: "COUNTRIES->HU",
	ie: "COUNTRIES->IE",
	it: "COUNTRIES->IT",
	jp: "COUNTRIES->JP",
	kr: "COUNTRIES->KR",
	lv: "COUNTRIES->LV",
	lt: "COUNTRIES->LT",
	lu: "COUNTRIES->LU",
	mt: "COUNTRIES->MT",
	nl: "COUNTRIES->NL",
	pl: "COUNTRIES->PL",
	pt: "COUNTRIES->PT",
	ro: "COUNTRIES->RO",
	sk: "COUNTRIES->SK",
	si: "COUNTRIES->SI",
	es: "COUNTRIES->ES",
	se: "COUNTRIES->SE",
	gb: "COUNTRIES->GB",
	us: "COUNTRIES->US",
});

let current: string | undefined;

/** The current country as a lower-case code; undefined before the first choice. */
export function getCountryCode(): string | undefined {
	current ??= context.settings?.get<string>(KEY);
	return current;
}

export function setCountryCode(code: string): void {
	current = code;
	context.settings.set(KEY, code);
}

export function currentCountryIsItaly(): boolean {
	return getCountryCode() === "it";
}

export function currentCountryIsSpain(): boolean {
	return getCountryCode() === "es";
}

/**
 * The name of the country with this code. If `code` is missing or no text, the name of the
 * current country.
 */
export function getCountryName(code?: unknown): string | null {
	return getCountryObject(code)?.label ?? null;
}

/** A country as a select field offers it; the current one by default. */
export function getCountryObject(code?: unknown): ListItem | null {
	const wanted = typeof code === "string" ? code : getCountryCode();
	return names.find(wanted?.toLowerCase());
}

/** All countries, or with `whitelist` only those that the shop serves. */
export function getCountriesArray({ whitelist = false } = {}): ListItem[] {
	const countries = names.list();
	return whitelist
		? countries.filter(({ value }) => isWhitelistCountry(value))
		: countries;
}

/** Whether the shop serves the country of that lower-case code. */
export function isWhitelistCountry(code: string): boolean {
	return env.COUNTRY_WHITELIST.includes(code);
}

/** The code in lower case when the shop serves the country, else the home country's. */
export function getWhitelistedCountryCode(code?: string | null): string {
	const wanted = code?.toLowerCase() ?? "";
	return isWhitelistCountry(wanted) ? wanted : env.ITALIAN_COUNTRY_CODE;
}
