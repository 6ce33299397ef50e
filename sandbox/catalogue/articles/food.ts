/*
 * Holds the things to eat, which the list of categories sells under family 98 in one size. They
 * aren't made of cloth, so their composition stays empty and the notes carry the ingredients and
 * the advice on storage. The two belong together: the test of the fibres skips an article only if
 * it has notes, and an empty composition could never add up to 100. Cut, fabric and colour are
 * still needed, because the picture is drawn from them.
 */
import type { Article } from "../Article";

/**
 * The fabric here describes the wrapping in the picture, not the food. careOf knows nothing of the
 * notes: for the panettone it would return the advice for washing cotton, so the text to show is
 * the one in notes.care. With an empty composition, mainFibre finds nothing to filter by. The
 * panettone is new and therefore also gets a detail picture, which the chocolate doesn't.
 */
export const food: Article[] = [
	{
		number: "5003",
		name: "Alba",
		title: {
			en: "Panettone with candied orange",
			it: "Panettone all'arancia candita",
			es: "Panettone con naranja confitada",
		},
		description: {
			en: "Risen for three days, knotted in a cotton cloth in one minute. The cloth stays, the panettone won't.",
			it: "Tre giorni di lievitazione, un minuto per annodarlo nel cotone. Il panno resta, il panettone no.",
			es: "Tres días de fermentación y un minuto para anudarlo en algodón. El paño se queda; el panettone, no.",
		},
		synonyms: { en: "cake", it: "dolce", es: "dulce" },
		cut: { kind: "gift" },
		fabric: "cotton",
		colors: ["ecru"],
		composition: {},
		notes: {
			composition: {
				en: "Wheat flour, butter, candied orange peel (14%), egg yolk, sugar, sultanas, natural yeast, honey, vanilla. Contains gluten, milk and eggs. 1 kg.",
				it: "Farina di frumento, burro, scorza d'arancia candita (14%), tuorlo d'uovo, zucchero, uvetta, lievito madre, miele, vaniglia. Contiene glutine, latte e uova. 1 kg.",
				es: "Harina de trigo, mantequilla, corteza de naranja confitada (14%), yema de huevo, azúcar, pasas, masa madre, miel, vainilla. Contiene gluten, leche y huevo. 1 kg.",
			},
			care: {
				en: "Keep it cool and dry. Once cut, wrap it well and finish it within ten days.",
				it: "Conserva in luogo fresco e asciutto. Una volta tagliato, avvolgilo bene e finiscilo entro dieci giorni.",
				es: "Guárdalo en un lugar fresco y seco. Una vez cortado, envuélvelo bien y termínalo en diez días.",
			},
		},
		measures: { width: 22, height: 18 },
		price: 39,
		season: "winter",
		isNew: true,
	},
	{
		number: "5007",
		name: "Modica",
		title: {
			en: "Box of stone-ground chocolate",
			it: "Cofanetto di cioccolato di Modica",
			es: "Caja de chocolate molido a la piedra",
		},
		description: {
			en: "Worked cold, so that the sugar still crunches. Cinnamon, vanilla, chilli: one for each evening of a long weekend.",
			it: "Lavorato a freddo, così lo zucchero scrocchia ancora. Cannella, vaniglia, peperoncino: uno per sera, in un weekend lungo.",
			es: "Trabajado en frío, para que el azúcar aún cruja. Canela, vainilla, guindilla: uno por noche en un fin de semana largo.",
		},
		synonyms: { en: "sweets", it: "cioccolatini", es: "bombones" },
		cut: { kind: "gift", style: "box", ribbon: "#c9a765" },
		fabric: "leather",
		colors: ["navy"],
		composition: {},
		notes: {
			composition: {
				en: "Cocoa mass (65%), cane sugar, cinnamon, vanilla, chilli. May contain traces of nuts. 300 g.",
				it: "Massa di cacao (65%), zucchero di canna, cannella, vaniglia, peperoncino. Può contenere tracce di frutta a guscio. 300 g.",
				es: "Pasta de cacao (65%), azúcar de caña, canela, vainilla, guindilla. Puede contener trazas de frutos de cáscara. 300 g.",
			},
			care: {
				en: "Keep it between 15 and 18 °C, away from light.",
				it: "Conserva tra 15 e 18 °C, al riparo dalla luce.",
				es: "Guárdalo entre 15 y 18 °C, protegido de la luz.",
			},
		},
		measures: { width: 18, height: 14 },
		price: 25,
	},
];
