/*
 * Holds the help page on returns as plain data, with no logic of its own. A text banner says how
 * long customers have and where they start, and the accordions below it answer one question each,
 * in the order of the array. Whatever the reader sees is written in three languages side by side,
 * so the three versions have to be edited together.
 */
import type { Page } from "../Component";

/**
 * Each title and text needs a key for every entry of `languages`. `isTexts` in translate.ts
 * recognises texts by these keys, and `translate` copies an object that lacks one field by field
 * instead of picking a string. The bodies contain HTML, while the titles are plain text. The
 * periods are part of the sentences: 30 days in a title, 14 days in the body of an accordion.
 */
export const returnsAndRefunds: Page = {
	title: {
		en: "Returns and refunds",
		it: "Resi e rimborsi",
		es: "Devoluciones y reembolsos",
	},
	components: [
		{
			type: "banner-text",
			title: {
				en: "You have 30 days",
				it: "Hai 30 giorni",
				es: "Tienes 30 días",
			},
			text: {
				en: `<p>They count from the day on which your parcel arrives. Start from <a href="/my-account/orders">My orders</a>: choose what doesn't suit you, and tell us why.</p>`,
				it: `<p>Si contano dal giorno in cui ricevi il pacco. Parti da <a href="/my-account/orders">I miei ordini</a>: scegli che cosa non ti convince e dicci perché.</p>`,
				es: `<p>Cuentan desde el día en que recibes el paquete. Empieza en <a href="/my-account/orders">Mis pedidos</a>: elige lo que no te convence y cuéntanos por qué.</p>`,
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "How do I pack it?",
				it: "Come preparo il pacco?",
				es: "¿Cómo preparo el paquete?",
			},
			text: {
				en: "<ul><li>Leave the labels on.</li><li>Use the box it came in.</li><li>Put in the slip from our email.</li></ul>",
				it: "<ul><li>Lascia i cartellini attaccati.</li><li>Usa la scatola in cui è arrivato.</li><li>Metti dentro il foglio della nostra email.</li></ul>",
				es: "<ul><li>Deja las etiquetas puestas.</li><li>Usa la caja en la que llegó.</li><li>Mete dentro la hoja de nuestro correo.</li></ul>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "When do I get my money back?",
				it: "Quando arriva il rimborso?",
				es: "¿Cuándo llega el reembolso?",
			},
			text: {
				en: "<p>Within 14 days after your parcel has reached us, in the way you paid. What a gift card paid goes back onto it.</p>",
				it: "<p>Entro 14 giorni da quando riceviamo il pacco, con lo stesso metodo con cui hai pagato. Quello che hai pagato con una Carta Regalo torna sulla carta.</p>",
				es: "<p>En los 14 días siguientes a recibir el paquete, por el mismo medio con el que pagaste. Lo que pagó una Tarjeta Regalo vuelve a ella.</p>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "Can I exchange a size?",
				it: "Posso cambiare taglia?",
				es: "¿Puedo cambiar la talla?",
			},
			text: {
				en: "<p>Yes, where your order offers it: ask for the other size when you start the return, and we keep it for you.</p>",
				it: "<p>Sì, se l'ordine lo prevede: quando fai il reso chiedi l'altra taglia, e la mettiamo da parte per te.</p>",
				es: "<p>Sí, si tu pedido lo ofrece: pide la otra talla al iniciar la devolución y te la guardamos.</p>",
			},
		},
	],
};
