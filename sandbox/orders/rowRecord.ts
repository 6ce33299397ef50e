/*
 * Writes the pieces of an order as entries, both those that were sent and those in a return.
 * `pieceRecord` gives the product, prices and points that the two kinds share. `rowRecord` adds
 * the parcel and the state of the piece, while `returnRecords` adds the number and the state of
 * the return. A returned piece therefore appears twice in an order's entries: once as a row, and
 * once under its return.
 */
import { entryRecord } from "../carts/entryRecord";
import type { Writer } from "../carts/Writer";
import { writeTime } from "../customers/times";
import { ORIGIN } from "../http/origin";
import { isReturned } from "./addReturn";
import type { Order, Return, Row } from "./Order";
import { returnStates, rowStates } from "./states";

/** The path of the courier's page, where customers follow a parcel. */
export const CARRIER_PATH = "/carrier";

/** The record of an ordered piece in the answers of the back end. */
export function rowRecord(order: Order, row: Row, write: Writer) {
	// A row has no `parcel` until `move` gives it one, and is then written as "WAITING". For the
	// order 10482317, the first parcel that `move` numbers is "023171", which is tracked as
	// "QZ023171IT".
	const { line, parcel, state } = row;
	const { isGiftCard } = line.goods;
	const { status, text } = rowStates[state];
	// Once a piece is in a return it can't be exchanged any more, even though its own state stays
	// "delivered".
	const isBack = isReturned(order, row);
	return {
		...pieceRecord(row, write),
		entryType: parcel ? "SHIPPING" : "WAITING",
		entryNumber: parcel ?? "WAITING",
		status,
		statusDisplay: write.text(text),
		returned: isBack,
		changeable: state === "delivered" && !isBack && !isGiftCard,
		...(isGiftCard && { returnable: false }),
		...(parcel && {
			trackingNumber: isGiftCard ? "GIFTCARD" : `QZ${parcel}IT`,
			trackingInformation: `${ORIGIN}${CARRIER_PATH}/?parcel=QZ${parcel}IT`,
		}),
	};
}

/** The records of the pieces in a return. A cancelled return has one record without a product. */
export function returnRecords(
	{ number, requested, state, pieces }: Return,
	write: Writer,
) {
	// Every piece of a return gets these same fields, so they share one entry number. The status
	// is fixed: how far the return has come is only told by `returnStatusDisplay`.
	const head = {
		entryType: "RETURN",
		entryNumber: number,
		status: "DELIVERED",
		returned: false,
		returnable: false,
		changeable: false,
		returnDate: writeTime(requested),
		returnStatusDisplay: write.text(returnStates[state]),
	};
	if (state === "cancelled") return [{ ...head, quantity: 0, product: {} }];
	return pieces.map(({ row }) => ({ ...pieceRecord(row, write), ...head }));
}

function pieceRecord(row: Row, write: Writer) {
	// The cast only informs the compiler. Nothing checks at run time that `entryRecord` gives
	// these fields.
	const { product, salePrice, specialPrice } = entryRecord(row.line, write) as {
		product: { isInSales: boolean; isSpecialPrice: boolean };
		salePrice?: object;
		specialPrice?: object;
	};
	const { isInSales, isSpecialPrice } = product;
	// The flag picks the index, as `Number(false)` is 0 and `Number(true)` is 1. A special price
	// outside the sales gives "SPV", an ordinary price in the sales "S".
	const kinds = isInSales ? ["S", "SPS"] : ["V", "SPV"];
	return {
		quantity: 1,
		product,
		...(salePrice && { salePrice }),
		...(specialPrice && { specialPrice }),
		originalPrice: write.money(row.line.goods.prices.full),
		basePrice: write.money(row.paid),
		totalPrice: write.money(row.paid),
		fidelityDiscount: write.money(row.loyaltyDiscount),
		fidelityPoints: row.state === "cancelled" ? 0 : row.earnedPoints,
		fidelitySpentPoints: row.spentPoints,
		priceType: kinds[Number(isSpecialPrice)],
	};
}
