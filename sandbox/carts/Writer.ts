import type { Texts } from "../catalogue/languages";
import { inLanguageOf } from "../customers/refuse";
import { settingsOf } from "../features/country-settings/countries";
import type { Call } from "../http/call";

/** Writes amounts in a country's currency, and texts in the language that a call asks for. */
export class Writer {
	readonly #currencyIso: string;

	constructor(
		country: string,
		private readonly call: Pick<Call, "query">,
	) {
		this.#currencyIso = settingsOf(country).currency;
	}

	money(cents: number) {
		return { value: cents / 100, currencyIso: this.#currencyIso };
	}

	text(texts: Texts): string {
		return inLanguageOf(this.call, texts);
	}
}
