import type { Message } from "./messages";

const HALF_AN_HOUR_MS = 30 * 60 * 1000;

/** One message of each kind, made at the time when it is sent. */
export const examples: Record<string, () => Message> = {
	/** Opens a page of the app. */
	route: () => ({
		title: "I cappotti sono arrivati",
		body: "Lana, cashmere e bouclé: la nuova collezione è online.",
		data: { url: "categories/102" },
	}),
	/** Opens a page of the brand's web site. */
	address: () => ({
		title: "Da indossare subito",
		body: "Gli abiti di stagione, scelti per te.",
		data: { url: "https://www.calvory.example/donna/abiti" },
	}),
	/** Opens nothing. */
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
	/** The staff of a store have answered a request for sizes. */
	request: () => ({
		title: "La tua richiesta",
		body: "Ci sono novità sui capi che hai chiesto.",
		data: { action: "storepicking-checkstatus" },
	}),
	/** Asks whether the customer is still in the store, before the visit ends by itself. */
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
	/** From the marketing service. The app asks before it opens the address. */
	marketing: () => ({
		plugin: "marketingCloud",
		title: "Solo per te",
		body: "Fino a domenica i cappotti hanno un prezzo speciale.",
		data: { url: "pages/promotion" },
		isOpened: true,
	}),
	/** From the marketing service. The app opens the address without asking. */
	direct: () => ({ ...examples.marketing?.(), opensDirectly: true }),
	/** From the marketing service, with an address and no text. */
	wordless: () => ({
		plugin: "marketingCloud",
		data: { url: "https://www.calvory.example/saldi" },
		isOpened: true,
	}),
};
