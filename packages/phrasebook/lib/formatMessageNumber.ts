export interface NumberSymbols {
	decimal: string;
	group: string;
	nan: string;
	plusSign: string;
	minusSign: string;
	infinity: string;
}

interface Options {
	number: number;
	symbols: NumberSymbols;
}

const FRACTION_DIGITS = 3;
const ROUNDING = 10 ** FRACTION_DIGITS;

/**
 * Writes a count for a message: without its sign, rounded to three decimals, with its digits
 * in groups of three. `Intl.NumberFormat` writes 1000 in Italian and Spanish, where the shop
 * writes 1.000.
 */
export function formatMessageNumber({ number, symbols }: Options): string {
	if (Number.isNaN(number)) return symbols.nan;
	if (!Number.isFinite(number)) {
		return (
			(number > 0 ? symbols.plusSign : symbols.minusSign) + symbols.infinity
		);
	}
	const rounded = Math.round(Math.abs(number) * ROUNDING) / ROUNDING;
	const [digits = "", fraction] = String(rounded).split(".");
	const grouped = digits.replace(/\B(?=(\d{3})+$)/g, symbols.group);
	return fraction ? grouped + symbols.decimal + fraction : grouped;
}
