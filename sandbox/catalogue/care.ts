/*
 * Finds the advice on care for an article, in every language of the shop. The composition is asked
 * first, for suede, and only then the table by fabric. The notes of an article play no part, so a
 * caller has to prefer them for food and gift cards.
 */
import type { Article } from "./Article";
import type { Texts } from "./languages";

/**
 * Boucle and wool share this text, so a change here alters the advice for both.
 */
const dryClean: Texts = {
	en: "Dry clean only. Give it a rest on a wide hanger between two wears.",
	it: "Solo lavaggio a secco. Tra un uso e l'altro lascialo riposare su una gruccia larga.",
	es: "Solo limpieza en seco. Déjalo descansar en una percha ancha entre uso y uso.",
};

/**
 * Written for the fabric, whatever the article is: the chocolate box and the gift card have this
 * fabric too.
 */
const leather: Texts = {
	en: "Wipe with a soft, dry cloth and keep away from heat. Let a specialist treat stains.",
	it: "Passa un panno morbido e asciutto e tieni lontano dal calore. Per le macchie, rivolgiti a uno specialista.",
	es: "Limpia con un paño suave y seco y aléjalo del calor. Para las manchas, acude a un especialista.",
};

/**
 * Suede is a fibre and not a fabric, so this text has no entry in the table below.
 */
const suede: Texts = {
	en: "Brush gently when dry. Spray with a waterproofer before the first rain.",
	it: "Spazzola delicatamente da asciutto. Prima della pioggia usa uno spray impermeabilizzante.",
	es: "Cepilla con suavidad en seco. Aplica un spray impermeabilizante antes de la primera lluvia.",
};

/**
 * The Record type demands an entry for each fabric name, so a new fabric without advice doesn't
 * compile.
 */
const byFabric: Record<Article["fabric"], Texts> = {
	boucle: dryClean,
	cotton: {
		en: "Wash at 30 °C with similar colours. Iron while slightly damp.",
		it: "Lava a 30 °C con colori simili. Stira quando è ancora un po' umido.",
		es: "Lava a 30 °C con colores similares. Plancha cuando aún esté algo húmedo.",
	},
	crepe: {
		en: "Delicate wash at 30 °C, low spin. Iron inside out at low heat.",
		it: "Lavaggio delicato a 30 °C, centrifuga ridotta. Stira a rovescio a bassa temperatura.",
		es: "Lavado delicado a 30 °C, centrifugado suave. Plancha del revés a baja temperatura.",
	},
	denim: {
		en: "Wash rarely, inside out, at 30 °C. The colour may rub off the first few times.",
		it: "Lava di rado, a rovescio, a 30 °C. Le prime volte il colore può stingere.",
		es: "Lava poco, del revés y a 30 °C. Las primeras veces puede desteñir.",
	},
	jersey: {
		en: "Wash inside out at 30 °C. Dry flat, out of the sun.",
		it: "Lava a rovescio a 30 °C. Asciuga in piano, lontano dal sole.",
		es: "Lava del revés a 30 °C. Seca en horizontal y a la sombra.",
	},
	knit: {
		en: "Wash by hand in cool water and dry flat. Fold it, never hang it.",
		it: "Lava a mano in acqua fredda e asciuga in piano. Da piegare, mai da appendere.",
		es: "Lava a mano en agua fría y seca en horizontal. Dóblalo, no lo cuelgues.",
	},
	leather,
	linen: {
		en: "Wash at 30 °C and hang up wet. Iron damp, or enjoy the creases.",
		it: "Lava a 30 °C e appendi bagnato. Stira da umido, oppure goditi le pieghe.",
		es: "Lava a 30 °C y cuelga mojado. Plancha en húmedo o disfruta de las arrugas.",
	},
	quilt: {
		en: "Delicate wash at 30 °C. Shake it up well before it dries.",
		it: "Lavaggio delicato a 30 °C. Scuoti bene prima di asciugare.",
		es: "Lavado delicado a 30 °C. Sacude bien antes de secar.",
	},
	silk: {
		en: "Wash by hand in cool water with a mild soap, or dry clean. Iron inside out while damp.",
		it: "Lava a mano in acqua fredda con sapone neutro, o a secco. Stira a rovescio da umido.",
		es: "Lava a mano en agua fría con jabón neutro o en seco. Plancha del revés en húmedo.",
	},
	wool: dryClean,
};

export function careOf({ fabric, composition }: Article): Texts {
	// Any share of suede above 0 wins over the fabric. A composition of { suede: 100 } gives the
	// advice on brushing even if the fabric is leather, while { leather: 100 } goes on to the
	// table.
	return composition.suede ? suede : byFabric[fabric];
}
