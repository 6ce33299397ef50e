/*
 * Answers two requests for lists of choices, each from a fixed table in this module. A table maps
 * an id to its texts, and `choicesOf` turns it into entries with a single name, in the language of
 * the call.
 */
import type { Texts } from "../catalogue/languages";
import { inLanguageOf } from "../customers/refuse";
import { BASE } from "../gateway/paths";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";

/**
 * The keys go out as ids and their order is the order of the list. Changing a key changes the id
 * that callers receive.
 */
const INTERESTS: Record<string, Texts> = {
	fashion: { en: "Fashion", it: "Moda", es: "Moda" },
	travel: { en: "Travel", it: "Viaggi", es: "Viajes" },
	cooking: { en: "Cooking", it: "Cucina", es: "Cocina" },
	art: { en: "Art", it: "Arte", es: "Arte" },
	music: { en: "Music", it: "Musica", es: "Música" },
	books: { en: "Books", it: "Libri", es: "Libros" },
	cinema: { en: "Cinema", it: "Cinema", es: "Cine" },
	sport: { en: "Sport", it: "Sport", es: "Deporte" },
	garden: { en: "Gardening", it: "Giardinaggio", es: "Jardinería" },
};

const OCCUPATIONS: Record<string, Texts> = {
	employee: { en: "Employee", it: "Impiegata", es: "Empleada" },
	manager: { en: "Manager", it: "Dirigente", es: "Directiva" },
	"self-employed": {
		en: "Self-employed",
		it: "Libera professionista",
		es: "Autónoma",
	},
	teacher: { en: "Teacher", it: "Insegnante", es: "Profesora" },
	student: { en: "Student", it: "Studentessa", es: "Estudiante" },
	home: { en: "At home", it: "Casalinga", es: "Ama de casa" },
	retired: { en: "Retired", it: "Pensionata", es: "Jubilada" },
	other: { en: "Something else", it: "Altro", es: "Otra" },
};

/** The lists of interests and occupations that customers choose from in their profile. */
export default function profileChoices({ gateway }: Sandbox): void {
	gateway.on(`GET ${BASE}/interests`, (call) => ({
		interests: choicesOf(INTERESTS, call),
	}));
	gateway.on(`GET ${BASE}/occupations`, (call) => ({
		occupations: choicesOf(OCCUPATIONS, call),
	}));
}

/**
 * For a call in Italian, the entry `art` becomes `{ id: "art", name: "Arte" }`. The languages are
 * resolved at each call, so the tables stay unchanged.
 */
function choicesOf(texts: Record<string, Texts>, call: Call) {
	return Object.entries(texts).map(([id, text]) => ({
		id,
		name: inLanguageOf(call, text),
	}));
}
