/** The brands of the most common cards, by the name of their mark. */
export const BRANDS = {
	mastercard: "Mastercard",
	visa: "Visa",
	amex: "Amex",
	maestro: "Maestro",
	postepay: "Postepay",
};

/** The brands by the card gateway's codes. */
const SAVED_BRANDS: Record<string, string> = {
	"001": BRANDS.visa,
	"002": BRANDS.mastercard,
	"003": BRANDS.amex,
	"024": BRANDS.maestro,
	"033": BRANDS.visa,
	"042": BRANDS.maestro,
};

/** The brand to show on a saved card, if it is a common one. */
export function brandOf(cardTypeCode?: string | null): string | undefined {
	return SAVED_BRANDS[cardTypeCode ?? ""];
}
