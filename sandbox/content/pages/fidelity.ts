import type { Page } from "../Component";
import { picture } from "../links";

/** The page of the loyalty card. Guests, customers without a card and card holders see other parts. */
export const fidelity: Page = {
	title: {
		en: "Fidelity Card",
		it: "Fidelity Card",
		es: "Tarjeta Fidelity",
	},
	components: [
		{ type: "fidelity-card", visibleForUsers: ["logged"] },
		{ type: "fidelity-points-recap", visibleForUsers: ["logged"] },
		{
			type: "fidelity-image-view",
			imageUrl: picture("loyalty-card"),
			wide: true,
			visibleForUsers: ["guest", "no-fidelity"],
		},
		{
			type: "fidelity-cta",
			title: {
				en: "What you spend comes back",
				it: "Quello che spendi torna da te",
				es: "Lo que gastas vuelve a ti",
			},
			text: {
				en: "The card is free and lives in this app: nothing to carry, nothing to lose.",
				it: "La carta è gratuita e vive in questa app: niente da portare, niente da perdere.",
				es: "La tarjeta es gratis y vive en esta app: nada que llevar, nada que perder.",
			},
			buttonText1: { en: "Register", it: "Registrati", es: "Regístrate" },
			buttonAction1: "navigate-signup",
			buttonText2: {
				en: "I have an account",
				it: "Ho già un account",
				es: "Ya tengo cuenta",
			},
			buttonAction2: "navigate-login",
			visibleForUsers: ["guest"],
		},
		{
			type: "fidelity-cta",
			title: {
				en: "Your card is one tap away",
				it: "La tua carta è a un tocco",
				es: "Tu tarjeta está a un toque",
			},
			text: {
				en: "Activate it now, and your next purchase already counts.",
				it: "Attivala adesso: il prossimo acquisto conta già.",
				es: "Actívala ahora: tu próxima compra ya cuenta.",
			},
			buttonText1: {
				en: "Activate my card",
				it: "Attiva la carta",
				es: "Activar mi tarjeta",
			},
			buttonAction1: "activate-card",
			visibleForUsers: ["no-fidelity"],
		},
		{
			type: "fidelity-info-box",
			title: { en: "How it works", it: "Come funziona", es: "Cómo funciona" },
			backgroundColor: "#f4f2ef",
			body: [
				{
					title: {
						en: "Collect",
						it: "Raccogli",
						es: "Acumula",
					},
					text: {
						en: "One euro is one point, online and in our stores.\nDuring the sales it is half a point.",
						it: "Un euro è un punto, online e in negozio.\nDurante i saldi è mezzo punto.",
						es: "Un euro es un punto, online y en tienda.\nEn rebajas, medio punto.",
					},
				},
				{
					title: { en: "Save", it: "Risparmia", es: "Ahorra" },
					text: {
						en: "From 500 points on they turn into a discount.\nYou decide in your cart when to use it.",
						it: "Da 500 punti in su diventano uno sconto.\nDecidi tu, nel carrello, quando usarlo.",
						es: "A partir de 500 puntos se convierten en descuento.\nTú decides en la cesta cuándo usarlo.",
					},
					buttonText1: {
						en: "See the steps",
						it: "Vedi le soglie",
						es: "Ver los niveles",
					},
					buttonAction1: "scroll-to-thresholds",
				},
				{
					title: { en: "Celebrate", it: "Festeggia", es: "Celebra" },
					text: {
						en: "In the month of your birthday we add 50 points to your purchase.",
						it: "Nel mese del tuo compleanno aggiungiamo 50 punti al tuo acquisto.",
						es: "En el mes de tu cumpleaños sumamos 50 puntos a tu compra.",
					},
				},
			],
		},
		{
			type: "fidelity-thresholds",
			title: {
				en: "Your points, in euros",
				it: "I tuoi punti, in euro",
				es: "Tus puntos, en euros",
			},
		},
		{
			type: "fidelity-info-box",
			title: {
				en: "Lost your Fidelity Card?",
				it: "Hai perso la Fidelity Card?",
				es: "¿Has perdido tu tarjeta?",
			},
			backgroundColor: "#f4f2ef",
			body: [
				{
					text: {
						en: "Block it and activate a new one. Your points come with you.",
						it: "Bloccala e attivane una nuova. I punti vengono con te.",
						es: "Bloquéala y activa una nueva. Tus puntos van contigo.",
					},
					buttonText1: {
						en: "Replace my card",
						it: "Sostituisci la carta",
						es: "Cambiar mi tarjeta",
					},
					buttonAction1: "renew-card",
				},
			],
			visibleForUsers: ["logged"],
		},
		{
			type: "fidelity-text",
			title: {
				en: "In a store, too",
				it: "Anche in negozio",
				es: "También en tienda",
			},
			text: {
				en: "<p>Show the barcode at the till, or just say your name. We find you.</p>",
				it: "<p>Mostra il codice a barre in cassa, o di' solo il tuo nome. Ti troviamo noi.</p>",
				es: "<p>Enseña el código de barras en la caja, o solo di tu nombre. Te encontramos.</p>",
			},
		},
		{
			type: "fidelity-info-box",
			border: true,
			body: [
				{
					text: {
						en: "Still a question?",
						it: "Hai ancora una domanda?",
						es: "¿Te queda alguna duda?",
					},
					buttonText1: {
						en: "Questions and answers",
						it: "Domande e risposte",
						es: "Preguntas y respuestas",
					},
					buttonAction1: "navigate-faq",
					buttonText2: {
						en: "Rules and regulations",
						it: "Regolamento",
						es: "Condiciones del programa",
					},
					buttonAction2: "navigate-rules",
				},
				{
					text: {
						en: "Or ask us in person.",
						it: "Oppure chiedi a noi, di persona.",
						es: "O pregúntanos en persona.",
					},
					buttonText1: {
						en: "Find stores",
						it: "Trova negozi",
						es: "Encontrar tiendas",
					},
					buttonAction1: "navigate-store-locator",
				},
			],
		},
	],
};
