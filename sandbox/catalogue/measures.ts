/*
 * Writes the measures of an article as text.
 */
import { inEach, type Texts } from "./languages";

/** The measures of an article, in centimetres. */
export type Measures =
	{ length: number } | { heel: number } | { width: number; height: number };

export function measuresText(measures: Measures, size: string): Texts {
	// The key that is present tells the kinds apart. Only a length uses the size.
	if ("length" in measures) {
		const { length } = measures;
		return {
			en: `Length in size ${size}: ${length} cm`,
			it: `Lunghezza nella taglia ${size}: ${length} cm`,
			es: `Largo en la talla ${size}: ${length} cm`,
		};
	}
	if ("heel" in measures) {
		const { heel } = measures;
		return {
			en: `Heel height: ${heel} cm`,
			it: `Altezza del tacco: ${heel} cm`,
			es: `Altura del tacón: ${heel} cm`,
		};
	}
	const { width, height } = measures;
	// Reads the same in every language: the gift card gives "9 × 5 cm".
	return inEach(() => `${width} × ${height} cm`);
}
