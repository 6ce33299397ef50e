import type { Page } from "../Component";
import { icon, picture, toPage } from "../links";

/** Shown above the form to buy a gift card. */
export const giftCardBuy: Page = {
	title: { en: "Gift card", it: "Carta Regalo", es: "Tarjeta Regalo" },
	components: [
		{
			type: "banner",
			imageUrl: picture("gift-card"),
			text: {
				en: "Always the right size",
				it: "Sempre della taglia giusta",
				es: "Siempre de la talla correcta",
			},
		},
		{
			type: "banner-text",
			text: {
				en: "<p>Choose the amount and write a few words. We deliver it by email, on the day that matters.</p>",
				it: "<p>Scegli l'importo e scrivi due righe. La consegniamo via email, il giorno che conta.</p>",
				es: "<p>Elige el importe y escribe unas líneas. La enviamos por correo electrónico, el día que importa.</p>",
			},
		},
	],
};

/** Shown when a customer has requested a return. */
export const orderReturnHelp: Page = {
	title: { en: "And now?", it: "E adesso?", es: "¿Y ahora?" },
	components: [
		{
			type: "banner-accordion",
			title: {
				en: "Pack it",
				it: "Prepara il pacco",
				es: "Prepara el paquete",
			},
			text: {
				en: "<p>In the box it came in, with its labels on and the slip from our email inside.</p>",
				it: "<p>Nella scatola in cui è arrivato, con i cartellini attaccati e il foglio della nostra email dentro.</p>",
				es: "<p>En la caja en la que llegó, con las etiquetas puestas y la hoja de nuestro correo dentro.</p>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "Hand it over",
				it: "Consegnalo",
				es: "Entrégalo",
			},
			text: {
				en: "<p>The courier calls you to agree on a time. If a store is closer, take it there.</p>",
				it: "<p>Il corriere ti chiama per fissare l'orario. Se hai un negozio vicino, portalo lì.</p>",
				es: "<p>El mensajero te llama para acordar la hora. Si tienes una tienda cerca, llévalo allí.</p>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "Get your refund",
				it: "Ricevi il rimborso",
				es: "Recibe el reembolso",
			},
			text: {
				en: `<p>Within 14 days after it has reached us. <a href="${toPage("info/order-info/returns-refunds")}">More about returns</a></p>`,
				it: `<p>Entro 14 giorni da quando ci arriva. <a href="${toPage("info/order-info/returns-refunds")}">Tutto sui resi</a></p>`,
				es: `<p>En los 14 días siguientes a su llegada. <a href="${toPage("info/order-info/returns-refunds")}">Más sobre devoluciones</a></p>`,
			},
		},
	],
};

/** Tells customers who aren't in a store what the app can do there. */
export const outOfStoreScan: Page = {
	title: { en: "In store", it: "In negozio", es: "En tienda" },
	components: [
		{ type: "banner", imageUrl: picture("shop-front"), text: "" },
		{
			type: "banner-text",
			title: {
				en: "Your fitting room, in your hand",
				it: "Il camerino, in mano tua",
				es: "El probador, en tu mano",
			},
			text: {
				en: "<ul><li>Scan a label and see every size and colour.</li><li>Ask for yours: we bring it to the fitting room.</li><li>Not there? Have it sent to your door.</li></ul>",
				it: "<ul><li>Scansiona un'etichetta e vedi tutte le taglie e i colori.</li><li>Chiedi la tua: te la portiamo in camerino.</li><li>Non c'è? La spediamo a casa tua.</li></ul>",
				es: "<ul><li>Escanea una etiqueta y mira todas las tallas y colores.</li><li>Pide la tuya: te la llevamos al probador.</li><li>¿No está? Te la enviamos a casa.</li></ul>",
			},
		},
		{
			type: "navigation-item",
			iconUrl: icon("storefront"),
			text: {
				en: "Find stores",
				it: "Trova negozi",
				es: "Encontrar tiendas",
			},
			actionUrl: "store-locator",
		},
	],
};
