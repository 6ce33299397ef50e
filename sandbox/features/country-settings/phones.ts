/**
 * Numbers that belong to nobody. Most of these countries reserve some for films. Italy and
 * Spain don't: theirs are invented, like the numbers of the stores.
 */
const PHONES: Record<string, string> = {
	de: "+49 30 23125 014",
	es: "+34 91 555 200",
	fr: "+33 1 99 00 40 14",
	ie: "+353 20 913 4014",
	it: "+39 02 0555 0100",
	se: "+46 8 465 004 14",
};

/** All other countries get a reserved number in Ireland. */
export function phoneOf(country: string): string {
	return PHONES[country] ?? "+353 20 913 4015";
}
