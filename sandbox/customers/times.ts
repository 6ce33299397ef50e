import type { Texts } from "../catalogue/languages";

const NO_DATE: Texts = {
	en: "This isn't a date",
	it: "Non è una data",
	es: "No es una fecha",
};

/** A missing date is no fault. */
export function dateFault(date: unknown): Texts | undefined {
	const isDate = !date || !Number.isNaN(Date.parse(String(date)));
	return isDate ? undefined : NO_DATE;
}

/** Writes a day as the back end does. The app shows it as the same day in every time zone. */
export function writeDay(time: Date): string {
	return `${time.toISOString().slice(0, 10)}T00:00:00+0000`;
}

/** Writes a time as the back end does, with "+0000" at the end in place of "Z". */
export function writeTime(time: string | Date): string {
	return new Date(time).toISOString().replace(/\.\d+Z$/, "+0000");
}
