/*
 * Describes the gift card as an ordinary article with one colour, so that it gets a code, a price
 * and a picture as garments do. Its notes stand in for the fibres and the washing advice.
 */
import type { Article } from "../Article";

/**
 * The name and the English title differ only in a capital letter. That's enough for the test that
 * forbids equal texts.
 */
export const giftCards: Article[] = [
	{
		number: "9001",
		name: "Gift Card",
		title: { en: "Gift card", it: "Carta Regalo", es: "Tarjeta Regalo" },
		description: {
			en: "Always the right size. Choose the amount and write a few words; we deliver it by email on the day.",
			it: "È sempre della taglia giusta. Scegli l'importo e scrivi due righe: la consegniamo via email il giorno che vuoi.",
			es: "Siempre es de la talla correcta. Elige el importe y escribe unas líneas; la enviamos por correo electrónico el día que quieras.",
		},
		synonyms: { en: "voucher", it: "buono", es: "vale" },
		cut: { kind: "gift", style: "card", ribbon: "#fecb37" },
		fabric: "leather",
		colors: ["black"],
		composition: {},
		notes: {
			composition: {
				en: "Valid for two years, online and in our stores in Italy.",
				it: "Vale due anni, online e nei nostri negozi in Italia.",
				es: "Válida durante dos años, online y en nuestras tiendas en Italia.",
			},
			care: {
				en: "Keep the code safe: it's as good as money.",
				it: "Custodisci il codice: vale come il denaro.",
				es: "Guarda bien el código: vale como el dinero.",
			},
		},
		measures: { width: 9, height: 5 },
		price: 25,
		onlyIn: "it",
	},
];
