/**
 * Numbers that the countries keep free for films, so that nobody is called. Italy and
 * Spain keep none: theirs are those of nobody, as those of the stores are.
 */
const PHONES: Record<string, string> = {
	de: "+49 30 23125 014",
	es: "+34 91 555 200",
	fr: "+33 1 99 00 40 14",
	ie: "+353 20 913 4014",
	it: "+39 02 0555 0100",
	se: "+46 8 465 004 14",
};

/** Countries that keep no such numbers are served from Ireland. */
export function phoneOf(country: string): string {
	return PHONES[country] ?? "+353 20 913 4015";
}
