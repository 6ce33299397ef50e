import type { Consents } from "./Customer";

/** Our own brand, then the others of the group. */
const BRANDS = "QZ AR BR CD EV FL LS MN OR SV TV VL".split(" ");

/** One entry for each brand of the group, with no answer but those given. */
export function consentsTo(
	answers: Record<string, Omit<Consents, "brandName">>,
) {
	return BRANDS.map(
		(brandName): Consents => ({ brandName, ...answers[brandName] }),
	);
}
