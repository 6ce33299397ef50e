/**
 * Gives the text of a birthday promotion and the paths of three web pages in English, Spanish or
 * Italian, chosen by country code. The objects are built once and handed out uncopied, so a caller
 * that changed one would change it for later callers too.
 */
interface Texts {
	promotion: { name: string; message: string; labelName: string };
	/** Paths of pages on the web site. */
	pages: { jobs: string; stores: string; promotions: string };
}

const en: Texts = {
	promotion: {
		name: "A gift for your birthday",
		message:
			"Shop in the month of your birthday and find 50 extra points on your Fidelity Card.",
		labelName: "For you",
	},
	pages: { jobs: "/careers", stores: "/stores", promotions: "/offers" },
};

const es: Texts = {
	promotion: {
		name: "Un regalo por tu cumpleaños",
		message:
			"Compra en el mes de tu cumpleaños y llévate 50 puntos extra en tu Fidelity Card.",
		labelName: "Para ti",
	},
	pages: {
		jobs: "/trabaja-con-nosotros",
		stores: "/tiendas",
		promotions: "/promociones",
	},
};

const it: Texts = {
	promotion: {
		name: "Un regalo per il tuo compleanno",
		message:
			"Acquista nel mese del tuo compleanno e trovi 50 punti in più sulla Fidelity Card.",
		labelName: "Per te",
	},
	pages: {
		jobs: "/lavora-con-noi",
		stores: "/negozi",
		promotions: "/promozioni",
	},
};

export function textsOf(country: string): Texts {
	// The names of the constants serve as country codes: "es" and "it" find theirs, while "de" or
	// "fr" gets English.
	return { es, it }[country] ?? en;
}
