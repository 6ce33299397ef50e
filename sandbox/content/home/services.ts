/*
 * These are the parts of the home page around the collections. The arrays are blocks that home()
 * spreads in or leaves out as a whole, the single objects appear on each visit, and the two
 * functions build blocks whose content depends on the visit. home() decides on inStore, membership
 * and atHome, whereas help() decides on its promotions row itself.
 */
import type { Component } from "../Component";
import { icon, picture, pictures } from "../links";

/** For customers who are in a store. Only in Italy does the app scan labels. */
export const inStore: Component[] = [
	{
		type: "banner-welcome",
		...pictures("banner-scan"),
		text: {
			en: "Scan a label, try it on",
			it: "Scansiona e prova",
			es: "Escanea y pruébatelo",
		},
		actionUrl: "scan",
	},
	{
		type: "banner-text",
		title: {
			en: "Your size comes to you",
			it: "La taglia arriva da te",
			es: "Tu talla va hasta ti",
		},
		text: {
			en: "<p>Stay in the fitting room: scan the label, choose the size, and one of us brings it to you.</p>",
			it: "<p>Resta in camerino: scansiona l'etichetta, scegli la taglia e te la portiamo noi.</p>",
			es: "<p>Quédate en el probador: escanea la etiqueta, elige la talla y te la llevamos.</p>",
		},
	},
];

/**
 * pictures() fills in two addresses from one name, so a new picture needs two files, here
 * banner-lookbook.webp and banner-lookbook-wide.webp.
 */
export const lookbook: Component = {
	type: "banner-welcome",
	...pictures("banner-lookbook"),
	text: {
		en: "The winter lookbook",
		it: "Il lookbook d'inverno",
		es: "El lookbook de invierno",
	},
	color: "#ffffff",
	actionUrl: "pages/lookbook",
};

/**
 * The About us page shows this same object, so a change here reaches both pages.
 */
export const film: Component = {
	type: "video",
	imageUrl: picture("film-coat"),
	videoId: "6300000000001",
	text: {
		en: "How a coat is made",
		it: "Come nasce un cappotto",
		es: "Cómo nace un abrigo",
	},
};

/** The gift card and the loyalty card, side by side. */
export const membership: Component[] = [
	{
		type: "banner-giftcard",
		imageUrl: picture("half-gift-card"),
		text: { en: "Gift card", it: "Carta Regalo", es: "Regalo" },
		color: "#1a1715",
		width: "half",
	},
	{
		type: "banner-fidelity",
		imageUrl: picture("half-loyalty"),
		text: { en: "Fidelity Card", it: "Fidelity Card", es: "Fidelity" },
		color: "#1a1715",
		width: "half",
	},
];

/** Switches between regular and plus sizes. */
export const otherSizes: Component = {
	type: "banner-curvy",
	imageNormalUrl: picture("line-plus"),
	textNormal: {
		en: "Plus sizes, same style",
		it: "Taglie comode, stesso stile",
		es: "Tallas grandes, mismo estilo",
	},
	imageCurvyUrl: picture("line-regular"),
	textCurvy: {
		en: "Back to sizes 34-52",
		it: "Torna alle taglie 34-52",
		es: "Volver a las tallas 34-52",
	},
	color: "#1a1715",
	width: "full",
};

/**
 * An array despite its single entry, so that home() can spread either it or nothing. A visit in a
 * store outside Italy gets neither this nor inStore.
 */
export const atHome: Component[] = [{ type: "banner-store" }];

/**
 * Gives Italy two rows, with the promotions first, and other countries the help row alone.
 */
export function help(isItaly: boolean): Component[] {
	return [
		...(isItaly ? [promotions] : []),
		{
			type: "navigation-item",
			iconUrl: icon("question"),
			text: {
				en: "Help and deliveries",
				it: "Aiuto e spedizioni",
				es: "Ayuda y envíos",
			},
			actionUrl: "pages/info/customer-care",
		},
	];
}

/**
 * Declared below help(), which works because help() reads it only when called, after the module
 * has loaded.
 */
const promotions: Component = {
	type: "navigation-item",
	iconUrl: icon("seal-percent"),
	text: {
		en: "This week's promotions",
		it: "Le promozioni della settimana",
		es: "Las promociones de la semana",
	},
	actionUrl: "pages/promotion",
};

/**
 * Builds a new object on each call, because curvy carries the size line of the visit.
 */
export function newsletter(isCurvy: boolean): Component {
	return {
		type: "banner-newsletter",
		title: {
			en: "News from the atelier",
			it: "Notizie dall'atelier",
			es: "Noticias del taller",
		},
		subtitle: {
			en: "One letter a week, never two.",
			it: "Una lettera alla settimana, mai due.",
			es: "Una carta a la semana, nunca dos.",
		},
		buttonText: { en: "Subscribe", it: "Iscriviti", es: "Suscribirme" },
		curvy: isCurvy,
	};
}
