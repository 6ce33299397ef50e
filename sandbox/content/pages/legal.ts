import type { Page } from "../Component";
import { toPage } from "../links";

export const privacy: Page = {
	title: {
		en: "Privacy policy",
		it: "Informativa sulla privacy",
		es: "Política de privacidad",
	},
	components: [
		{
			type: "banner-text",
			title: { en: "In short", it: "In breve", es: "En breve" },
			text: {
				en: "<p>We use your data to send you what you ordered and to answer you. Everything else we ask first.</p>",
				it: "<p>Usiamo i tuoi dati per mandarti quello che hai ordinato e per risponderti. Per tutto il resto, prima ti chiediamo.</p>",
				es: "<p>Usamos tus datos para enviarte lo que pediste y para responderte. Para todo lo demás, antes te preguntamos.</p>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "What we know about you",
				it: "Che cosa sappiamo di te",
				es: "Qué sabemos de ti",
			},
			text: {
				en: "<ul><li>What you tell us: name, addresses, phone, sizes.</li><li>What you buy, send back and wish for.</li><li>Where you are, only while you use the app to find a store, and only if your phone allows it.</li></ul>",
				it: "<ul><li>Quello che ci dici: nome, indirizzi, telefono, taglie.</li><li>Quello che compri, restituisci e desideri.</li><li>Dove sei, solo mentre cerchi un negozio con l'app e solo se il telefono lo permette.</li></ul>",
				es: "<ul><li>Lo que nos dices: nombre, direcciones, teléfono, tallas.</li><li>Lo que compras, devuelves y deseas.</li><li>Dónde estás, solo mientras buscas una tienda con la app y solo si tu teléfono lo permite.</li></ul>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "Who else sees it",
				it: "Chi altro li vede",
				es: "Quién más los ve",
			},
			text: {
				en: "<p>The courier reads your address, the bank your card. Nobody gets your data to advertise with.</p>",
				it: "<p>Il corriere legge il tuo indirizzo, la banca la tua carta. Nessuno riceve i tuoi dati per farti pubblicità.</p>",
				es: "<p>El mensajero lee tu dirección; el banco, tu tarjeta. Nadie recibe tus datos para hacerte publicidad.</p>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "What you can do",
				it: "Che cosa puoi fare",
				es: "Qué puedes hacer",
			},
			text: {
				en: `<p>See your data, correct them, take them with you or have them deleted. Your consents are in <a href="/my-account">your account</a>; for the rest, write to privacy@calvory.example.</p>`,
				it: `<p>Vedere i tuoi dati, correggerli, portarli con te o farli cancellare. I consensi sono nel <a href="/my-account">tuo account</a>; per il resto, scrivi a privacy@calvory.example.</p>`,
				es: `<p>Ver tus datos, corregirlos, llevártelos o pedir que se borren. Tus consentimientos están en <a href="/my-account">tu cuenta</a>; para lo demás, escribe a privacy@calvory.example.</p>`,
			},
		},
	],
};

export const terms: Page = {
	title: {
		en: "Terms of sale",
		it: "Condizioni di vendita",
		es: "Condiciones de venta",
	},
	components: [
		{
			type: "banner-accordion",
			title: {
				en: "1. The contract",
				it: "1. Il contratto",
				es: "1. El contrato",
			},
			text: {
				en: "<p>It stands when we confirm your order by email. Until then the pieces in your cart can still be sold to somebody else.</p>",
				it: "<p>Nasce quando confermiamo l'ordine via email. Fino ad allora i capi nel carrello possono ancora andare a qualcun'altra.</p>",
				es: "<p>Nace cuando confirmamos tu pedido por correo. Hasta entonces, las prendas de tu cesta aún pueden venderse a otra persona.</p>",
			},
		},
		{
			type: "banner-accordion",
			title: { en: "2. Prices", it: "2. I prezzi", es: "2. Los precios" },
			text: {
				en: "<p>They include VAT. What you see when you confirm is what you pay, also if the price changes a minute later.</p>",
				it: "<p>Sono comprensivi di IVA. Quello che vedi quando confermi è quello che paghi, anche se il prezzo cambia un minuto dopo.</p>",
				es: "<p>Incluyen el IVA. Pagas lo que ves al confirmar, aunque el precio cambie un minuto después.</p>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "3. Changing your mind",
				it: "3. Il recesso",
				es: "3. El desistimiento",
			},
			text: {
				en: `<p>The law gives you 14 days, we give you 30, without a reason. <a href="${toPage("info/order-info/returns-refunds")}">How returns work</a></p>`,
				it: `<p>La legge ti dà 14 giorni, noi 30, senza doverci dire perché. <a href="${toPage("info/order-info/returns-refunds")}">Come funzionano i resi</a></p>`,
				es: `<p>La ley te da 14 días; nosotros, 30, sin motivo. <a href="${toPage("info/order-info/returns-refunds")}">Cómo funcionan las devoluciones</a></p>`,
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "4. If something is wrong",
				it: "4. Se qualcosa non va",
				es: "4. Si algo va mal",
			},
			text: {
				en: "<p>For two years we mend, replace or refund what has a fault. Show it to us in a store, or write to us with a picture.</p>",
				it: "<p>Per due anni ripariamo, sostituiamo o rimborsiamo quello che ha un difetto. Mostracelo in negozio o scrivici con una foto.</p>",
				es: "<p>Durante dos años reparamos, cambiamos o reembolsamos lo que tenga un defecto. Enséñanoslo en una tienda o escríbenos con una foto.</p>",
			},
		},
	],
};
