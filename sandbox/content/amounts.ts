import { inEach, type Texts } from "../catalogue/languages";
import { currencyOf, worth } from "../features/country-settings/money";

const LOCALES: Texts = { en: "en-IE", it: "it-IT", es: "es-ES" };

/** Converts euros to the currency of a country, and writes the amount in each language. */
export function amountIn(country: string, euros: number): Texts {
	const currency = currencyOf(country);
	return inEach((language) =>
		new Intl.NumberFormat(LOCALES[language], {
			style: "currency",
			currency,
			trailingZeroDisplay: "stripIfInteger",
		}).format(worth(euros, currency)),
	);
}
