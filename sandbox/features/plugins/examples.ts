import type { Message } from "./messages";

const HALF_AN_HOUR_MS = 30 * 60 * 1000;

/** One message of each kind, made at the time when it is sent. */
export const examples: Record<string, () => Message> = {
	/** Leads to a page of the app. */
	route: () => ({
		title: "I cappotti sono arrivati",
		body: "Lana, cashmere e bouclé: la nuova collezione è online.",
		data: { url: "categories/102" },
	}),
	/** Leads to a page of the brand's web site. */
	address: () => ({
		title: "Da indossare subito",
		body: "Gli abiti di stagione, scelti per te.",
		data: { url: "https://www.calvory.example/donna/abiti" },
	}),
	/** Has nowhere to lead to. */
	text: () => ({
		title: "Buon compleanno!",
		body: "Questo mese trovi 50 punti in più sulla tua Fidelity Card.",
	}),
	buttons: () => ({
		title: "Il tuo carrello ti aspetta",
		body: "Le taglie vanno via in fretta: vuoi finire l'acquisto?",
		buttons: [
			{ id: "cart", text: "Vai al carrello" },
			{ id: "wishlist", text: "Apri la wishlist" },
			{ id: "later", text: "Più tardi" },
		],
		data: { "button-cart": "cart", "button-wishlist": "wishlist" },
	}),
	/** Staff did something about the sizes that the customer asked for in a store. */
	request: () => ({
		title: "La tua richiesta",
		body: "Ci sono novità sui capi che hai chiesto.",
		data: { action: "storepicking-checkstatus" },
	}),
	/** The visit to a store ends, unless the customer says that she is still there. */
	visit: () => ({
		title: "Sei ancora in negozio?",
		body: "La tua visita sta per finire. Vuoi restare collegata al negozio?",
		data: {
			action: "storepicking-re-check-in",
			storeId: "1001",
			exitAt: new Date().toISOString(),
			disableButtonAutoCheckInAt: new Date(
				Date.now() + HALF_AN_HOUR_MS,
			).toISOString(),
			messageOutOfTime:
				"La visita è finita. Per riprenderla, scansiona il QR Code del negozio.",
		},
	}),
	/** From the marketing service, which asks first. */
	marketing: () => ({
		plugin: "marketingCloud",
		title: "Solo per te",
		body: "Fino a domenica i cappotti hanno un prezzo speciale.",
		data: { url: "pages/promotion" },
		isOpened: true,
	}),
	/** From the marketing service, without a question. */
	direct: () => ({ ...examples.marketing?.(), opensDirectly: true }),
	/** From the marketing service, without a word. */
	wordless: () => ({
		plugin: "marketingCloud",
		data: { url: "https://www.calvory.example/saldi" },
		isOpened: true,
	}),
};
