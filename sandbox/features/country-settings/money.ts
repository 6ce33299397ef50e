/** In each currency, the price of something that costs ten euros. */
const TEN_EUROS: Record<string, number> = {
	EUR: 10,
	CZK: 200,
	DKK: 80,
	HUF: 4000,
	PLN: 40,
	RON: 40,
	SEK: 100,
};

const CURRENCIES: Record<string, string> = {
	cz: "CZK",
	dk: "DKK",
	hu: "HUF",
	pl: "PLN",
	ro: "RON",
	se: "SEK",
};

export function currencyOf(country: string): string {
	return CURRENCIES[country] ?? "EUR";
}

/** Converts euros to a round amount of about the same value in another currency. */
export function worth(euros: number, currency: string): number {
	return (euros * (TEN_EUROS[currency] ?? 10)) / 10;
}
