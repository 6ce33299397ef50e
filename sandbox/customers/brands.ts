import type { Consents } from "./Customer";

/** Our own brand, then the others of the group. */
const BRANDS = "QZ AR BR CD EV FL LS MN OR SV TV VL".split(" ");

/** One record for each brand of the group. Brands without an answer have only their name. */
export function consentsTo(
	answers: Record<string, Omit<Consents, "brandName">>,
) {
	return BRANDS.map(
		(brandName): Consents => ({ brandName, ...answers[brandName] }),
	);
}
