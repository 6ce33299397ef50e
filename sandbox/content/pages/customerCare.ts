/*
 * The customer service page is put together for one country, as a row of accordions that ends with
 * a link to the stores. Blocks that are the same everywhere are constants, deliveries and returns
 * are functions that fill in what differs, and the choice of payments and gift cards depends on
 * isItaly. The country decides the facts and prices, but each block still carries all three
 * languages, because customers in one country may read any of them.
 */
import type { Texts } from "../../catalogue/languages";
import { amountIn } from "../amounts";
import type { Component, Page } from "../Component";
import { icon, toPage } from "../links";

/**
 * Becomes path:{/calvory/it/it/pages/info/order-info/returns-refunds}. The part after pages/ has
 * to match a key of the table in pages.ts. The same link serves each language and country.
 */
const toReturns = toPage("info/order-info/returns-refunds");

export function customerCare(country: string): Page {
	// The comparison is exact: "IT" in capitals would get the page for other countries.
	const isItaly = country === "it";
	// The constants further down are read only when this function runs, after the module has
	// loaded. A call while it is still loading would throw.
	return {
		title: {
			en: "Customer service",
			it: "Servizio clienti",
			es: "Atención al cliente",
		},
		components: [
			orders,
			deliveries(country),
			returns(isItaly),
			isItaly ? paymentsInItaly : paymentsAbroad,
			...(isItaly ? [giftCards] : []),
			sizes,
			{
				type: "navigation-item",
				iconUrl: icon("storefront"),
				text: {
					en: "Ask us in a store",
					it: "Chiedici in negozio",
					es: "Pregúntanos en tienda",
				},
				actionUrl: "store-locator",
			},
		],
	};
}

/**
 * The line breaks in these template strings become part of the HTML, where they are mere white
 * space between blocks. The links go to the path of the orders in the account, not through toPage,
 * which is for content pages.
 */
const orders: Component = {
	type: "banner-accordion",
	title: { en: "Orders", it: "Ordini", es: "Pedidos" },
	text: {
		en: `<p>After your purchase we send you an email with the number of your order. You find it, and where your parcel is, in <a href="/my-account/orders">My orders</a>.</p>
<h3>Can I change an order?</h3>
<p>Within an hour you can still cancel it: call us or write to us. After that we're already packing.</p>
<h3>I bought as a guest</h3>
<p>Register with the same email address, and your order moves into your account.</p>`,
		it: `<p>Dopo l'acquisto ti mandiamo un'email con il numero d'ordine. Lo ritrovi, insieme al percorso del pacco, in <a href="/my-account/orders">I miei ordini</a>.</p>
<h3>Posso modificare un ordine?</h3>
<p>Entro un'ora puoi ancora annullarlo: chiamaci o scrivici. Poi stiamo già facendo il pacco.</p>
<h3>Ho comprato senza registrarmi</h3>
<p>Registrati con lo stesso indirizzo email: l'ordine entra nel tuo account.</p>`,
		es: `<p>Tras la compra te enviamos un correo con el número de tu pedido. Lo encuentras, junto con el recorrido del paquete, en <a href="/my-account/orders">Mis pedidos</a>.</p>
<h3>¿Puedo cambiar un pedido?</h3>
<p>Durante una hora aún puedes cancelarlo: llámanos o escríbenos. Después ya lo estamos preparando.</p>
<h3>Compré sin registrarme</h3>
<p>Regístrate con el mismo correo electrónico y el pedido pasará a tu cuenta.</p>`,
	},
};

/**
 * Takes the country itself, not just isItaly as returns() does, because the amounts depend on its
 * currency.
 */
function deliveries(country: string): Component {
	// Both amounts are in euros, and amountIn converts them and writes them for each language. It
	// drops the decimals of whole amounts only, so where 5.9 and 50 stay in euros the English
	// texts are €5.90 and €50.
	const cost = amountIn(country, 5.9);
	const free = amountIn(country, 50);
	// A whole table row with its tags, since the template inserts it right after the last row and
	// before the end of the table. Other countries need a text for each language as well, because
	// a missing one would be printed as the word "undefined".
	const rowOfStores: Texts =
		country === "it"
			? {
					en: "<tr><th>To a store, in 3 to 5 days</th><td>Free</td></tr>",
					it: "<tr><th>In negozio, in 3-5 giorni</th><td>Gratis</td></tr>",
					es: "<tr><th>En tienda, en 3-5 días</th><td>Gratis</td></tr>",
				}
			: { en: "", it: "", es: "" };
	return {
		type: "banner-accordion",
		title: { en: "Deliveries", it: "Spedizioni", es: "Envíos" },
		text: {
			en: `<p>Orders that reach us by 1 pm leave the same day.</p>
<table><tr><th>To your door, in 2 to 4 days</th><td>${cost.en}</td></tr><tr><th>To your door, from ${free.en}</th><td>Free</td></tr>${rowOfStores.en}</table>
<h3>Nobody at home?</h3>
<ul><li>The courier tries again on the next working day.</li><li>Then your parcel waits for 7 days at the nearest pick-up point.</li></ul>`,
			it: `<p>Prepariamo l'ordine in giornata, se arriva entro le 13:00.</p>
<table><tr><th>A casa, in 2-4 giorni</th><td>${cost.it}</td></tr><tr><th>A casa, da ${free.it}</th><td>Gratis</td></tr>${rowOfStores.it}</table>
<h3>Il corriere non ti trova?</h3>
<ul><li>Riprova il giorno lavorativo successivo.</li><li>Poi il pacco ti aspetta 7 giorni al punto di ritiro più vicino.</li></ul>`,
			es: `<p>Los pedidos que llegan antes de las 13:00 salen el mismo día.</p>
<table><tr><th>A casa, en 2-4 días</th><td>${cost.es}</td></tr><tr><th>A casa, desde ${free.es}</th><td>Gratis</td></tr>${rowOfStores.es}</table>
<h3>¿No estás en casa?</h3>
<ul><li>El mensajero vuelve el siguiente día laborable.</li><li>Después, el paquete te espera 7 días en el punto de recogida más cercano.</li></ul>`,
		},
	};
}

/**
 * The 30 days hold for each country, and only the sentence on how to hand things in is for Italy.
 */
function returns(isItaly: boolean): Component {
	// The leading space matters: the sentence is joined directly to the full stop before it.
	const inStore: Texts = isItaly
		? {
				en: " Bring them to a store or hand them to the courier.",
				it: " Portali in negozio o consegnali al corriere.",
				es: " Llévalas a una tienda o dáselas al mensajero.",
			}
		: { en: "", it: "", es: "" };
	return {
		type: "banner-accordion",
		title: {
			en: "Returns and refunds",
			it: "Resi e rimborsi",
			es: "Devoluciones y reembolsos",
		},
		text: {
			en: `<p>You have 30 days to think again.${inStore.en}</p><p><a href="${toReturns}">How to return something</a></p>`,
			it: `<p>Hai 30 giorni per ripensarci.${inStore.it}</p><p><a href="${toReturns}">Come fare un reso</a></p>`,
			es: `<p>Tienes 30 días para pensártelo.${inStore.es}</p><p><a href="${toReturns}">Cómo devolver una prenda</a></p>`,
		},
	};
}

/**
 * The title of both payment blocks, of which a page shows exactly one.
 */
const payments: Texts = {
	en: "Payments",
	it: "Pagamenti",
	es: "Pagos",
};

/**
 * Names gift cards as a way to pay, so it belongs with the giftCards block, which customerCare
 * adds under the same condition. To offer gift cards in another country, change both conditions,
 * and the one for membership in home() too.
 */
const paymentsInItaly: Component = {
	type: "banner-accordion",
	title: payments,
	text: {
		en: `<ul><li>Credit, debit and prepaid cards</li><li>PayPal</li><li>Gift cards, also beside another method</li></ul>
<p>We charge your card when the order is confirmed. Its number goes to the bank alone; we never see it.</p>`,
		it: `<ul><li>Carte di credito, di debito e prepagate</li><li>PayPal</li><li>Carte Regalo, anche insieme a un altro metodo</li></ul>
<p>L'addebito parte quando l'ordine è confermato. Il numero della carta va solo alla banca: noi non lo vediamo.</p>`,
		es: `<ul><li>Tarjetas de crédito, débito y prepago</li><li>PayPal</li><li>Tarjetas Regalo, también junto con otro método</li></ul>
<p>El cargo se hace cuando se confirma el pedido. El número de tu tarjeta va solo al banco: nosotros no lo vemos.</p>`,
	},
};

/**
 * One text for all countries but Italy, so it names no currency and no method. Such a detail would
 * be wrong for some of them.
 */
const paymentsAbroad: Component = {
	type: "banner-accordion",
	title: payments,
	text: {
		en: "<p>You pay on our partner's page, in your own currency, with the methods that are common in your country. Duties and taxes are included.</p>",
		it: "<p>Paghi sulla pagina del nostro partner, nella tua valuta, con i metodi più usati nel tuo Paese. Dazi e imposte sono inclusi.</p>",
		es: "<p>Pagas en la página de nuestro socio, en tu moneda y con los métodos habituales en tu país. Aranceles e impuestos incluidos.</p>",
	},
};

/**
 * The link needs the key under which pages.ts registers giftCardRules. It is written once in each
 * language, so a new path has to be changed three times here.
 */
const giftCards: Component = {
	type: "banner-accordion",
	title: { en: "Gift card", it: "Carta Regalo", es: "Tarjeta Regalo" },
	text: {
		en: `<p>It arrives by email on the day you choose, and pays online and in our stores.</p><p><a href="${toPage("info/faq-giftcard")}">Rules and regulations</a></p>`,
		it: `<p>Arriva via email il giorno che scegli tu, e vale online e in negozio.</p><p><a href="${toPage("info/faq-giftcard")}">Regolamento</a></p>`,
		es: `<p>Llega por correo electrónico el día que elijas y vale online y en tienda.</p><p><a href="${toPage("info/faq-giftcard")}">Condiciones de uso</a></p>`,
	},
};

/**
 * Shown in each country. The advice between two sizes runs in opposite directions, larger for
 * coats and jackets but smaller for knitwear, so take care to keep the pairs right in all three
 * languages.
 */
const sizes: Component = {
	type: "banner-accordion",
	title: { en: "Sizes", it: "Taglie", es: "Tallas" },
	text: {
		en: `<p>Every product has a size guide: measure yourself over your underwear, and leave the tape loose.</p>
<p>Between two sizes? Take the larger one for coats and jackets, the smaller one for knitwear.</p>`,
		it: `<p>Ogni capo ha la sua guida alle taglie: prendi le misure sopra la biancheria, senza stringere il metro.</p>
<p>Sei tra due taglie? Scegli la più grande per cappotti e giacche, la più piccola per la maglieria.</p>`,
		es: `<p>Cada prenda tiene su guía de tallas: mídete sobre la ropa interior, sin apretar la cinta.</p>
<p>¿Entre dos tallas? Elige la mayor en abrigos y chaquetas, y la menor en punto.</p>`,
	},
};
