import { getCountryCode } from "../country/countries";
import { getCurrencyIso } from "../country/countryRecord";
import { movePoint } from "./decimals";

interface CurrencySettings {
	symbol: string;
	/** "%s" stands for the symbol, "%v" for the number. */
	format: string;
	/** How many decimals. */
	precision: number;
}

interface Separators {
	decimal: string;
	thousand: string;
}

type NumberOptions = Partial<Separators & Pick<CurrencySettings, "precision">>;
type MoneyOptions = Partial<Separators & CurrencySettings>;

type Amount = number | null | undefined;
type Code = string | null | undefined;

/** Codes can be left out; options always come last. */
export type MoneyArguments =
	| [options?: MoneyOptions]
	| [currency: Code, options?: MoneyOptions]
	| [currency: Code, country: Code, options?: MoneyOptions];
export type NumberArguments =
	[options?: NumberOptions] | [country: Code, options?: NumberOptions];

const PRECISION = 2;

/** A currency that isn't listed here gets the sign "€". */
const SYMBOLS: Record<string, string> = {
	EUR: "€",
	GBP: "£",
	SEK: "kr",
	CZK: "Kč",
	DKK: "dk",
	PLN: "zł",
	BGN: "лв",
	HUF: "Ft",
	RON: "L",
};

const CONTINENTAL: Separators = { decimal: ",", thousand: "." };
const BRITISH: Separators = { decimal: ".", thousand: "," };

/** An amount as "€ 1.234,50", by default in the current currency and country. */
export function formatMoney(amount: Amount, ...rest: MoneyArguments): string {
	const { codes, options } = readArguments(rest);
	const [currency, country] = codes;
	const { symbol, format, ...numberOptions } = {
		...getSettingsOf(currency || getCurrencyIso()),
		...options,
	};
	const number = formatNumber(amount, country, numberOptions);
	return format.replace("%s", () => symbol).replace("%v", () => number);
}

/** A number as "1.234,50", by default as the current country writes it. */
export function formatNumber(value: Amount, ...rest: NumberArguments): string {
	const { codes, options } = readArguments(rest);
	const [country] = codes;
	const {
		decimal,
		thousand,
		precision = PRECISION,
	} = { ...getSeparators(country || getCountryCode()), ...options };
	const rounded = round(Math.abs(value || 0), precision);
	const [digits = "", fraction] = rounded.toFixed(precision).split(".");
	const grouped = digits.replace(/\B(?=(\d{3})+$)/g, () => thousand);
	const sign = (value || 0) < 0 && rounded > 0 ? "-" : "";
	return sign + (fraction ? grouped + decimal + fraction : grouped);
}

/** Loyalty points, which have no decimals, as "1.234". */
export function formatPoints(points: Amount): string {
	return formatNumber(points, { precision: 0 });
}

/** How the current currency is written. */
export function getCurrencySettings(): CurrencySettings {
	return getSettingsOf(getCurrencyIso());
}

function getSettingsOf(currency: string): CurrencySettings {
	const symbol = SYMBOLS[currency] ?? "€";
	return { symbol, format: "%s %v", precision: PRECISION };
}

function getSeparators(country: Code): Separators {
	return country === "gb" ? BRITISH : CONTINENTAL;
}

/** Rounds half a cent up. */
function round(value: number, precision: number): number {
	return movePoint(Math.round(movePoint(value, precision)), -precision);
}

function readArguments(args: readonly (Code | MoneyOptions)[]) {
	return {
		codes: args.map((arg) => (typeof arg === "string" ? arg : undefined)),
		options: args.find((arg) => typeof arg === "object" && arg !== null),
	};
}
