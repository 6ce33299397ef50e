/*
 * Defines the palette and the groups for filtering. Articles refer to a colour by its key, colorOf
 * turns the key into the full record, and familyOf turns the record into a value for the filter.
 * The number goes into the codes of products and the hex value into their pictures, so a change to
 * a colour shows in every article that uses it.
 */
import type { Texts } from "./languages";
import type { Trait } from "./traits";

/** The groups of colours that customers can filter by. */
const families = {
	white: { en: "White", it: "Bianco", es: "Blanco" },
	beige: { en: "Beige", it: "Beige", es: "Beige" },
	brown: { en: "Brown", it: "Marrone", es: "Marrón" },
	black: { en: "Black", it: "Nero", es: "Negro" },
	grey: { en: "Grey", it: "Grigio", es: "Gris" },
	blue: { en: "Blue", it: "Blu", es: "Azul" },
	green: { en: "Green", it: "Verde", es: "Verde" },
	red: { en: "Red", it: "Rosso", es: "Rojo" },
	pink: { en: "Pink", it: "Rosa", es: "Rosa" },
	yellow: { en: "Yellow", it: "Giallo", es: "Amarillo" },
	orange: { en: "Orange", it: "Arancione", es: "Naranja" },
} satisfies Record<string, Texts>;

/**
 * colorOf hands out the record itself and not a copy, so all products of a colour share it. Treat
 * it as read-only.
 */
export interface Color {
	/** The last three digits of the code of every product in this colour. */
	number: string;
	/**
	 * The design of a garment takes this value as its colour, so the picture follows it.
	 */
	hex: string;
	/**
	 * Only the keys of the groups above compile. The group needn't follow from the name: ecru
	 * counts as white, teal as green and terracotta as orange.
	 */
	family: keyof typeof families;
	/**
	 * The name also ends the address of the product's page, where "Air force blue" becomes
	 * air-force-blue. A new name therefore means a new address.
	 */
	name: Texts;
}

/** One season's colours, chosen to go together. */
const colors = {
	white: {
		number: "001",
		hex: "#f6f5f2",
		family: "white",
		name: { en: "White", it: "Bianco", es: "Blanco" },
	},
	ecru: {
		number: "004",
		hex: "#efe7d8",
		family: "white",
		name: { en: "Ecru", it: "Ecru", es: "Crudo" },
	},
	sand: {
		number: "012",
		hex: "#d9cfbf",
		family: "beige",
		name: { en: "Sand", it: "Sabbia", es: "Arena" },
	},
	camel: {
		number: "016",
		hex: "#b58a5c",
		family: "beige",
		name: { en: "Camel", it: "Cammello", es: "Camel" },
	},
	cognac: {
		number: "021",
		hex: "#7a3b25",
		family: "brown",
		name: { en: "Cognac", it: "Cognac", es: "Coñac" },
	},
	chocolate: {
		number: "024",
		hex: "#5a3d2e",
		family: "brown",
		name: { en: "Chocolate", it: "Cioccolato", es: "Chocolate" },
	},
	black: {
		number: "030",
		hex: "#242326",
		family: "black",
		name: { en: "Black", it: "Nero", es: "Negro" },
	},
	grey: {
		number: "035",
		hex: "#8d8c8a",
		family: "grey",
		name: { en: "Stone grey", it: "Grigio pietra", es: "Gris piedra" },
	},
	navy: {
		number: "041",
		hex: "#2d3a52",
		family: "blue",
		name: { en: "Navy", it: "Blu navy", es: "Azul marino" },
	},
	avio: {
		number: "042",
		hex: "#5f7a94",
		family: "blue",
		name: { en: "Air force blue", it: "Blu avio", es: "Azul aviación" },
	},
	sky: {
		number: "044",
		hex: "#a9c0d6",
		family: "blue",
		name: { en: "Sky blue", it: "Celeste", es: "Azul cielo" },
	},
	darkWash: {
		number: "047",
		hex: "#28384f",
		family: "blue",
		name: { en: "Dark wash", it: "Lavaggio scuro", es: "Lavado oscuro" },
	},
	midWash: {
		number: "048",
		hex: "#4f6d92",
		family: "blue",
		name: { en: "Mid wash", it: "Lavaggio medio", es: "Lavado medio" },
	},
	lightWash: {
		number: "049",
		hex: "#8ba3bd",
		family: "blue",
		name: { en: "Light wash", it: "Lavaggio chiaro", es: "Lavado claro" },
	},
	teal: {
		number: "052",
		hex: "#2f5f68",
		family: "green",
		name: { en: "Teal", it: "Ottanio", es: "Azul petróleo" },
	},
	olive: {
		number: "055",
		hex: "#6a7256",
		family: "green",
		name: { en: "Olive", it: "Verde oliva", es: "Verde oliva" },
	},
	pine: {
		number: "058",
		hex: "#35493f",
		family: "green",
		name: { en: "Pine green", it: "Verde pino", es: "Verde pino" },
	},
	burgundy: {
		number: "061",
		hex: "#7a2f35",
		family: "red",
		name: { en: "Burgundy", it: "Bordeaux", es: "Burdeos" },
	},
	brick: {
		number: "064",
		hex: "#a94438",
		family: "red",
		name: { en: "Brick red", it: "Rosso mattone", es: "Rojo teja" },
	},
	terracotta: {
		number: "067",
		hex: "#bd6f4c",
		family: "orange",
		name: { en: "Terracotta", it: "Terracotta", es: "Terracota" },
	},
	rose: {
		number: "072",
		hex: "#d9b3aa",
		family: "pink",
		name: { en: "Powder pink", it: "Rosa cipria", es: "Rosa empolvado" },
	},
	butter: {
		number: "081",
		hex: "#eadfb8",
		family: "yellow",
		name: {
			en: "Butter yellow",
			it: "Giallo burro",
			es: "Amarillo mantequilla",
		},
	},
} satisfies Record<string, Color>;

/**
 * The palette is checked with satisfies, which keeps its exact keys. If it were annotated as a
 * Record with string keys, this type would be any string, and a misspelt colour in an article
 * would compile.
 */
export type ColorName = keyof typeof colors;

export function colorOf(name: ColorName): Color {
	// Every ColorName is a key of the palette, so there is no missing colour to handle.
	return colors[name];
}

export function familyOf({ family }: Color): Trait {
	// The code is the same in all languages and only the name is translated. Navy and sky both
	// give the code "blue", so one filter finds both.
	return { code: family, name: families[family] };
}
