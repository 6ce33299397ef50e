/*
 * Derives the properties that customers filter by from the cut, fabric, season and fit of an
 * article. Each exported function picks a key of one table, and trait turns that key into a code
 * with its names. So the keys are the codes themselves, and renaming one changes the filter value.
 * Functions about the cut return undefined for kinds of garment without that property, while style
 * and occasion exist for every article. Fields that an article leaves out get their defaults here.
 */
import type { Article } from "./Article";
import type { Texts } from "./languages";

/** A property of an article, as a value that customers can filter by. */
export interface Trait {
	code: string;
	name: Texts;
}

type Cut = Article["cut"];

const lengths = {
	mini: { en: "Mini", it: "Mini", es: "Mini" },
	knee: { en: "Knee-length", it: "Al ginocchio", es: "Por la rodilla" },
	midi: { en: "Midi", it: "Midi", es: "Midi" },
	long: { en: "Long", it: "Lungo", es: "Largo" },
	crop: { en: "Cropped", it: "Alla caviglia", es: "Tobillero" },
	short: { en: "Short", it: "Corto", es: "Corto" },
};

export function lengthOf({ cut }: Article): Trait | undefined {
	const named = trait(lengths);
	// A dress or skirt without a length counts as midi, but trousers without one count as long.
	if (cut.kind === "dress" || cut.kind === "skirt")
		return named(cut.length ?? "midi");
	if (cut.kind === "trousers") return named(cut.length ?? "long");
	if (cut.kind === "coat") return named(cut.isShort ? "short" : "long");
	return undefined;
}

const sleeves = {
	none: { en: "Sleeveless", it: "Senza maniche", es: "Sin mangas" },
	short: { en: "Short sleeves", it: "Maniche corte", es: "Manga corta" },
	long: { en: "Long sleeves", it: "Maniche lunghe", es: "Manga larga" },
	puff: {
		en: "Balloon sleeves",
		it: "Maniche a palloncino",
		es: "Mangas abullonadas",
	},
};

export function sleevesOf({ cut }: Article): Trait | undefined {
	const named = trait(sleeves);
	// A missing sleeve means sleeveless for a dress or top, but long sleeves for a shirt. Knitwear
	// has only a yes or no, so it is never short or puff.
	if (cut.kind === "dress" || cut.kind === "top")
		return named(cut.sleeve ?? "none");
	if (cut.kind === "shirt") return named(cut.sleeve ?? "long");
	if (cut.kind === "knit") return named(cut.isSleeveless ? "none" : "long");
	return undefined;
}

const silhouettes = {
	belted: { en: "Belted", it: "Con cintura", es: "Con cinturón" },
	fitted: { en: "Fitted", it: "Sciancrato", es: "Entallado" },
	straight: { en: "Straight", it: "Dritto", es: "Recto" },
	soft_loose: { en: "Loose", it: "Ampio", es: "Holgado" },
};

export function silhouetteOf({ cut, fit }: Article): Trait | undefined {
	if (cut.kind !== "coat") return undefined;
	// A belt wins over the fit: a belted coat with the fit "fitted" is filed as belted only.
	// Without belt and fit it is straight.
	return trait(silhouettes)(cut.isBelted ? "belted" : (fit ?? "straight"));
}

const fronts = {
	single: { en: "Single-breasted", it: "Monopetto", es: "Sin cruzar" },
	double: { en: "Double-breasted", it: "Doppiopetto", es: "Cruzado" },
};

export function frontOf({ cut }: Article): Trait | undefined {
	if (cut.kind !== "coat" && cut.kind !== "jacket") return undefined;
	return trait(fronts)(cut.isDoubleBreasted ? "double" : "single");
}

/**
 * One table serves trousers, skirts, dresses, bags, shoes and scarves, so "straight" is the same
 * code for trousers, skirts and dresses.
 */
const models = {
	slim: { en: "Slim", it: "Aderente", es: "Ajustado" },
	straight: { en: "Straight", it: "Dritto", es: "Recto" },
	wide: { en: "Wide leg", it: "Ampio", es: "Ancho" },
	flare: { en: "Flared", it: "Svasato", es: "Acampanado" },
	pleated: { en: "Pleated", it: "A pieghe", es: "Plisado" },
	shirt: { en: "Shirt dress", it: "Chemisier", es: "Camisero" },
	slip: { en: "Slip dress", it: "Sottoveste", es: "Lencero" },
	tote: { en: "Shopper", it: "Shopper", es: "Shopper" },
	flap: { en: "Shoulder bag", it: "A spalla", es: "De hombro" },
	bucket: { en: "Bucket bag", it: "Secchiello", es: "Bolso saco" },
	clutch: { en: "Clutch", it: "Pochette", es: "Cartera de mano" },
	pump: { en: "Heels", it: "Con tacco", es: "De tacón" },
	flat: { en: "Ballerinas", it: "Ballerine", es: "Bailarinas" },
	loafer: { en: "Loafers", it: "Mocassini", es: "Mocasines" },
	boot: { en: "Boots", it: "Stivaletti", es: "Botines" },
	sneaker: { en: "Trainers", it: "Sneakers", es: "Zapatillas" },
	square: { en: "Square scarf", it: "Foulard", es: "Pañuelo" },
	scarf: { en: "Long scarf", it: "Sciarpa", es: "Bufanda" },
};

/** A skirt or dress with this width of the hem, or more, counts as flared. */
const FLARED = 112;

export function modelOf({ cut }: Article): Trait | undefined {
	const name = modelName(cut);
	// Passes undefined on for kinds that have no model, such as coats.
	return name && trait(models)(name);
}

function modelName(cut: Cut): keyof typeof models | undefined {
	switch (cut.kind) {
		case "trousers":
			return cut.leg ?? "straight";
		case "skirt":
			if (cut.pleats) return "pleated";
			// A missing width counts as 112, which is not below the limit, so the skirt is flared.
			// A width of 111 gives straight. Pleats are tested first and win over any width.
			return (cut.flare ?? FLARED) < FLARED ? "straight" : "flare";
		case "dress":
			// The neck decides before the width, so a dress with a collar is a shirt dress even
			// when its hem is wide.
			if (cut.neck === "collar") return "shirt";
			if (cut.neck === "slip") return "slip";
			return (cut.flare ?? FLARED) < FLARED ? "straight" : "flare";
		case "bag":
			return cut.style ?? "tote";
		case "shoe":
			return cut.style ?? "pump";
		case "scarf":
			// Any other style, or none, counts as a long scarf.
			return cut.style === "square" ? "square" : "scarf";
		default:
			return undefined;
	}
}

const styles = {
	casual: { en: "Casual", it: "Casual", es: "Informal" },
	classic: { en: "Classic", it: "Classico", es: "Clásico" },
	elegant: { en: "Elegant", it: "Elegante", es: "Elegante" },
};

/**
 * The Record type demands an entry for every fabric, so a new fabric does not compile until it has
 * a style here.
 */
const styleByFabric: Record<Article["fabric"], keyof typeof styles> = {
	boucle: "classic",
	cotton: "casual",
	crepe: "elegant",
	denim: "casual",
	jersey: "casual",
	knit: "casual",
	leather: "classic",
	linen: "casual",
	quilt: "casual",
	silk: "elegant",
	wool: "classic",
};

export function styleOf({ fabric }: Article): Trait {
	return trait(styles)(styleByFabric[fabric]);
}

const occasions = {
	everyday: { en: "Everyday", it: "Tutti i giorni", es: "Diario" },
	office: { en: "Office", it: "Ufficio", es: "Oficina" },
	evening: { en: "Evening", it: "Sera", es: "Noche" },
	holiday: { en: "Holidays", it: "Vacanza", es: "Vacaciones" },
};

export function occasionOf({ fabric, season }: Article): Trait {
	const named = trait(occasions);
	// The order of the tests matters. Silk is for the evening even in summer, and wool in a summer
	// article is for holidays, because the season is tested before wool and crepe.
	if (fabric === "silk") return named("evening");
	if (season === "summer" || fabric === "linen") return named("holiday");
	return named(["wool", "crepe"].includes(fabric) ? "office" : "everyday");
}

/**
 * Takes the table first, so that the compiler accepts only its own keys as codes. The names are
 * the table's own object, not a copy.
 */
function trait<Code extends string>(names: Record<Code, Texts>) {
	return (code: Code): Trait => ({ code, name: names[code] });
}
