/** The standard rate of value added tax in each country, in per cent. */
const TAXES: Record<string, number> = {
	at: 20,
	be: 21,
	bg: 20,
	cy: 19,
	cz: 21,
	de: 19,
	dk: 25,
	ee: 24,
	es: 21,
	fi: 25.5,
	fr: 20,
	gr: 24,
	hr: 25,
	hu: 27,
	ie: 23,
	it: 22,
	lt: 21,
	lu: 17,
	lv: 21,
	mt: 18,
	nl: 21,
	pl: 23,
	pt: 23,
	ro: 21,
	se: 25,
	si: 22,
	sk: 23,
};

export function taxIn(country: string): number {
	return TAXES[country] ?? 0;
}
