/*
 * Holds the status codes and the texts for the states of pieces, orders and returns. `rowRecord`
 * reads the state of a single piece from `rowStates`, and `stateOf` sums up all rows of an order
 * in one such display. The order's state is worked out from its rows at each call and stored
 * nowhere, so it can't lag behind them.
 */
import type { Texts } from "../catalogue/languages";
import type { Order, Return, RowState } from "./Order";

type Status =
	| "PROCESSING"
	| "SHIPPED"
	| "AVAILABLE_ON_STORE"
	| "PARTIALLY_COMPLETED"
	| "DELIVERED"
	| "CANCELLED";

interface Display {
	status: Status;
	text: Texts;
}

/** The state of a piece, as customers read it. */
export const rowStates: Record<RowState, Display> = {
	waiting: {
		status: "PROCESSING",
		text: {
			en: "In preparation",
			it: "In preparazione",
			es: "En preparación",
		},
	},
	shipped: {
		status: "SHIPPED",
		text: {
			en: "Handed to the courier",
			it: "Affidato al corriere",
			es: "Entregado al transportista",
		},
	},
	inStore: {
		status: "AVAILABLE_ON_STORE",
		text: {
			en: "Ready in the store",
			it: "Pronto in negozio",
			es: "Listo en tienda",
		},
	},
	delivered: {
		status: "DELIVERED",
		text: { en: "Delivered", it: "Consegnato", es: "Entregado" },
	},
	cancelled: {
		status: "CANCELLED",
		text: { en: "Cancelled", it: "Annullato", es: "Anulado" },
	},
};

/**
 * Replaces the text of a shipped piece when the whole order is shipped. The status is the same,
 * only the words differ.
 */
const shipped: Display = {
	status: "SHIPPED",
	text: { en: "Shipped", it: "Spedito", es: "Enviado" },
};

const partly: Display = {
	status: "PARTIALLY_COMPLETED",
	text: {
		en: "Partly delivered",
		it: "Consegnato in parte",
		es: "Entregado en parte",
	},
};

export const returnStates: Record<Return["state"], Texts> = {
	requested: { en: "Requested", it: "Richiesto", es: "Solicitada" },
	refunded: { en: "Completed", it: "Completato", es: "Completada" },
	cancelled: { en: "Cancelled", it: "Annullato", es: "Anulada" },
};

/** The state of a whole order. Cancelled pieces only count when all pieces are cancelled. */
export function stateOf({ rows }: Order): Display {
	// The set keeps each state once, so the number of pieces in a state doesn't matter.
	const states = new Set(rows.map(({ state }) => state));
	// With a size of 1, "cancelled" may be the only state and must stay. Rows that are delivered,
	// waiting and cancelled leave two states and give `partly`; delivered and cancelled leave one,
	// and the order reads as delivered.
	if (states.size > 1) states.delete("cancelled");
	// An order without rows falls back to "waiting".
	const [first = "waiting", ...others] = states;
	if (others.length > 0) return partly;
	return first === "shipped" ? shipped : rowStates[first];
}
