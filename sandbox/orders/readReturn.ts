/*
 * Checks a request for a return, and matches each of its entries with one delivered piece of the
 * order. The order as a whole is checked first, then the entries in turn. The first problem throws
 * a refusal that names the field concerned, so a request is accepted completely or not at all. The
 * order itself isn't changed here: the caller gets the pairs of row and request.
 */
import { stockOf } from "../carts/stock";
import type { Texts } from "../catalogue/languages";
import { refusal } from "../customers/refuse";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";
import { isReturned } from "./addReturn";
import type { Order, Return, ReturnEntry, Row } from "./Order";
import { canReturn } from "./orderRecord";

const TOO_LATE = {
	en: "This order can't be returned any more",
	it: "Non è più possibile restituire questo ordine",
	es: "Este pedido ya no se puede devolver",
};

const NOTHING = {
	en: "Choose what you want to send back",
	it: "Scegli che cosa vuoi restituire",
	es: "Elige lo que quieres devolver",
};

const NOT_HERE = {
	en: "A return of this item was already requested",
	it: "Hai già richiesto il reso di questo articolo",
	es: "Ya has solicitado la devolución de este artículo",
};

const NO_REASON = {
	en: "Tell us why you send it back",
	it: "Scrivici perché lo restituisci",
	es: "Cuéntanos por qué lo devuelves",
};

const SOLD_OUT = {
	en: "The size that you chose has just sold out. Choose another one",
	it: "La taglia che hai scelto è appena andata esaurita. Scegline un'altra",
	es: "La talla que has elegido se acaba de agotar. Elige otra",
};

/** Finds the pieces that the customer wants to return. Throws when one of them can't be returned. */
export function readReturn(
	{ database }: Sandbox,
	order: Order,
	call: Call,
): Return["pieces"] {
	const refuse = (subject: string, message: Texts) =>
		refusal(call, 400, { type: "ReturnError", subject, message });
	const { entries } = call.body;
	if (!canReturn(order)) throw refuse("orderCode", TOO_LATE);
	if (!Array.isArray(entries) || entries.length === 0)
		throw refuse("entries", NOTHING);

	// `isReturned` is asked about the order, which doesn't know the pieces of this request yet.
	// This set stops two entries from getting the same row: with two delivered pieces of one SKU,
	// the first entry takes the first row, the second entry the other, and a third is refused.
	const taken = new Set<Row>();
	return entries.map((request: ReturnEntry) => {
		const { entryNumber, isExchange, motivationCode, requestedSku } = request;
		// The request's `entryNumber` holds a SKU, not a parcel number. Both sides are compared as
		// numbers, so leading zeros don't matter, and text that isn't a number matches no row.
		// Pieces that aren't delivered are passed over too.
		const row = order.rows.find(
			(row) =>
				Number(row.line.goods.entry.sku) === Number(entryNumber) &&
				row.state === "delivered" &&
				!taken.has(row) &&
				!isReturned(order, row),
		);
		if (!row) throw refuse("entryNumber", NOT_HERE);
		taken.add(row);
		if (!motivationCode) throw refuse("motivation", NO_REASON);
		const stock = stockOf(database, order.country, String(requestedSku));
		// Stock only matters for an exchange. A plain return passes whatever `requestedSku` holds.
		if (isExchange && stock < 1) throw refuse("requestedSku", SOLD_OUT);
		return { row, request };
	});
}
