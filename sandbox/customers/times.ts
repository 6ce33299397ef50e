import type { Texts } from "../catalogue/languages";

const NO_DATE: Texts = {
	en: "This isn't a date",
	it: "Non è una data",
	es: "No es una fecha",
};

/** Nobody has to tell a date. */
export function dateFault(date: unknown): Texts | undefined {
	const isDate = !date || !Number.isNaN(Date.parse(String(date)));
	return isDate ? undefined : NO_DATE;
}

/** Writes a time as the back end does, which is not the way in which it's sent. */
export function writeTime(time: string | Date): string {
	return new Date(time).toISOString().replace(/\.\d+Z$/, "+0000");
}
