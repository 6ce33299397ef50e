import type { Texts } from "../catalogue/languages";

/** The hours of each day, from Monday on: "10:00-13:00 15:30-19:30", or "" for a closed day. */
const weeks = {
	/** In the middle of a large town. */
	city: [...days(6, "10:00-20:00"), "10:30-19:30"],
	/** Closed at noon, on Monday morning and on Sunday. */
	town: ["15:30-19:30", ...days(5, "9:30-12:30 15:30-19:30"), ""],
	/** In a shopping centre. */
	centre: days(7, "9:00-21:00"),
	airport: days(7, "6:30-22:30"),
	ciudad: [...days(6, "10:00-21:00"), "12:00-20:00"],
	pueblo: [...days(5, "10:00-14:00 17:00-20:30"), "10:00-14:00", ""],
	/** The store isn't open yet. */
	none: [],
};

export type HoursName = keyof typeof weeks;

const weekDays: Texts[] = [
	{ en: "Monday", it: "Lunedì", es: "Lunes" },
	{ en: "Tuesday", it: "Martedì", es: "Martes" },
	{ en: "Wednesday", it: "Mercoledì", es: "Miércoles" },
	{ en: "Thursday", it: "Giovedì", es: "Jueves" },
	{ en: "Friday", it: "Venerdì", es: "Viernes" },
	{ en: "Saturday", it: "Sabato", es: "Sábado" },
	{ en: "Sunday", it: "Domenica", es: "Domingo" },
];

interface Day {
	name: Texts;
	/** Each with its opening and its closing time. */
	slots: [string, string][];
}

export function weekOf(hours: HoursName): Day[] {
	return weeks[hours].map((text, index) => ({
		name: weekDays[index] as Texts,
		slots: text.split(" ").flatMap((slot): [string, string][] => {
			const [opens, closes] = slot.split("-");
			return opens && closes ? [[opens, closes]] : [];
		}),
	}));
}

function days(count: number, slots: string): string[] {
	return Array(count).fill(slots);
}
