import type { Page } from "../Component";
import { toPage } from "../links";

export const fidelityQuestions: Page = {
	title: {
		en: "Fidelity Card: questions",
		it: "Fidelity Card: domande",
		es: "Tarjeta Fidelity: preguntas",
	},
	components: [
		{
			type: "banner-accordion",
			title: {
				en: "How do I get a card?",
				it: "Come ottengo la carta?",
				es: "¿Cómo consigo la tarjeta?",
			},
			text: {
				en: "<p>Register in the app and ask for one, or take one in a store and type its number when you register. Either way it is free.</p>",
				it: "<p>Registrati nell'app e chiedila, oppure prendila in negozio e scrivi il numero quando ti registri. In ogni caso è gratuita.</p>",
				es: "<p>Regístrate en la app y pídela, o recógela en una tienda y escribe su número al registrarte. En ambos casos es gratis.</p>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "When do my points count?",
				it: "Quando valgono i punti?",
				es: "¿Cuándo cuentan mis puntos?",
			},
			text: {
				en: "<p>As soon as the time for returns is over. Until then you see them as pending.</p>",
				it: "<p>Appena finisce il tempo per i resi. Fino ad allora li vedi in attesa di conferma.</p>",
				es: "<p>En cuanto termina el plazo de devolución. Hasta entonces los ves pendientes.</p>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "What are they worth?",
				it: "Quanto valgono?",
				es: "¿Cuánto valen?",
			},
			text: {
				en: "<table><tr><th>500 points</th><td>€10</td></tr><tr><th>1,000 points</th><td>€25</td></tr><tr><th>1,500 points</th><td>€50</td></tr></table>",
				it: "<table><tr><th>500 punti</th><td>10 €</td></tr><tr><th>1.000 punti</th><td>25 €</td></tr><tr><th>1.500 punti</th><td>50 €</td></tr></table>",
				es: "<table><tr><th>500 puntos</th><td>10 €</td></tr><tr><th>1.000 puntos</th><td>25 €</td></tr><tr><th>1.500 puntos</th><td>50 €</td></tr></table>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "I sent something back",
				it: "Ho fatto un reso",
				es: "He devuelto una prenda",
			},
			text: {
				en: "<p>The points that it earned go; the points that you spent on it return.</p>",
				it: "<p>I punti guadagnati con quel capo se ne vanno; quelli che avevi speso tornano.</p>",
				es: "<p>Los puntos que ganaste con ella se van; los que gastaste vuelven.</p>",
			},
		},
	],
};

export const fidelityRules: Page = {
	title: {
		en: "Fidelity Card: rules",
		it: "Regolamento Fidelity Card",
		es: "Tarjeta Fidelity: condiciones",
	},
	components: [
		{
			type: "banner-text",
			title: {
				en: "Who takes part",
				it: "Chi partecipa",
				es: "Quién participa",
			},
			text: {
				en: "<p>Everybody of age with an address in Italy. The card is personal: one for each customer.</p>",
				it: "<p>Tutte le persone maggiorenni con un indirizzo in Italia. La carta è personale: una per cliente.</p>",
				es: "<p>Cualquier persona mayor de edad con domicilio en Italia. La tarjeta es personal: una por clienta.</p>",
			},
		},
		{
			type: "banner-text",
			title: {
				en: "How points are earned",
				it: "Come si guadagnano i punti",
				es: "Cómo se ganan los puntos",
			},
			text: {
				en: "<ul><li>One point for each euro, online and in our stores.</li><li>Half a point for each euro on reduced products.</li><li>None for gift cards and deliveries.</li></ul>",
				it: "<ul><li>Un punto per ogni euro, online e in negozio.</li><li>Mezzo punto per ogni euro sui capi scontati.</li><li>Nessuno per Carte Regalo e spedizioni.</li></ul>",
				es: "<ul><li>Un punto por cada euro, online y en tienda.</li><li>Medio punto por cada euro en prendas rebajadas.</li><li>Ninguno por Tarjetas Regalo y envíos.</li></ul>",
			},
		},
		{
			type: "banner-text",
			title: {
				en: "A gift for your birthday",
				it: "Un regalo per il tuo compleanno",
				es: "Un regalo por tu cumpleaños",
			},
			text: {
				en: '<p>With your first purchase in the month in which you were born you find 50 points more. We need your date of birth for it: add it to your <a href="/my-account/profile">profile</a>.</p>',
				it: '<p>Con il primo acquisto nel mese in cui sei nata trovi 50 punti in più. Ci serve la tua data di nascita: aggiungila al tuo <a href="/my-account/profile">profilo</a>.</p>',
				es: '<p>Con la primera compra del mes en que naciste encuentras 50 puntos más. Necesitamos tu fecha de nacimiento: añádela a tu <a href="/my-account/profile">perfil</a>.</p>',
			},
		},
		{
			type: "banner-text",
			title: {
				en: "How long they last",
				it: "Quanto durano",
				es: "Cuánto duran",
			},
			text: {
				en: `<p>Two years from your last purchase. What we know about you for this programme is told in <a href="${toPage("info/site-info/informativa-fidelity")}">the information on your data</a>.</p>`,
				it: `<p>Due anni dal tuo ultimo acquisto. Quali dati usiamo per il programma è scritto <a href="${toPage("info/site-info/informativa-fidelity")}">nell'informativa</a>.</p>`,
				es: `<p>Dos años desde tu última compra. Qué datos usamos para el programa está en <a href="${toPage("info/site-info/informativa-fidelity")}">la información sobre tus datos</a>.</p>`,
			},
		},
	],
};

export const fidelityData: Page = {
	title: {
		en: "Fidelity Card: your data",
		it: "Informativa Fidelity Card",
		es: "Tarjeta Fidelity: tus datos",
	},
	components: [
		{
			type: "banner-text",
			title: {
				en: "What we keep",
				it: "Che cosa conserviamo",
				es: "Qué guardamos",
			},
			text: {
				en: "<p>Your name, how to reach you, your date of birth if you give it, and what you bought with the card.</p>",
				it: "<p>Il tuo nome, i tuoi recapiti, la data di nascita se ce la dai, e che cosa hai comprato con la carta.</p>",
				es: "<p>Tu nombre, cómo contactarte, tu fecha de nacimiento si nos la das y lo que compraste con la tarjeta.</p>",
			},
		},
		{
			type: "banner-text",
			title: { en: "What for", it: "Perché", es: "Para qué" },
			text: {
				en: `<p>To count your points and to turn them into discounts. Offers made for you come only if you say yes, and stop when you say no.</p><p>Everything else is in our <a href="${toPage("legal/privacy")}">privacy policy</a>.</p>`,
				it: `<p>Per contare i punti e trasformarli in sconti. Le offerte pensate per te arrivano solo se dici sì, e smettono quando dici no.</p><p>Tutto il resto è nella nostra <a href="${toPage("legal/privacy")}">informativa sulla privacy</a>.</p>`,
				es: `<p>Para contar tus puntos y convertirlos en descuentos. Las ofertas pensadas para ti llegan solo si dices que sí, y paran cuando dices que no.</p><p>Todo lo demás está en nuestra <a href="${toPage("legal/privacy")}">política de privacidad</a>.</p>`,
			},
		},
	],
};
