import { COLLECTION } from "../carts/deliveryMethods";
import type { Order, Row, RowState } from "./Order";

/**
 * Sets the state of each piece. Pieces that are sent together get the same parcel number. Gift
 * cards come by email, but get a number, too.
 */
export function setStates(
	order: Order,
	stateOf: (row: Row, index: number) => RowState,
): void {
	const sent = new Set(order.rows.map(({ parcel }) => parcel));
	sent.delete(undefined);
	for (const [index, row] of order.rows.entries()) {
		row.state = stateOf(row, index);
		if (row.state === "waiting") continue;
		const isLost = row.state === "cancelled";
		const place = row.line.goods.isGiftCard ? 0 : isLost ? 9 : sent.size + 1;
		row.parcel ??= `0${order.code.slice(-4)}${place}`;
	}
}

/** Moves each piece of an order to its next state, and completes the returns. */
export function advanceOrder(order: Order): void {
	const isCollected = order.deliveryMethod === COLLECTION;
	const next: Record<RowState, RowState> = {
		waiting: "shipped",
		shipped: isCollected ? "inStore" : "delivered",
		inStore: "delivered",
		delivered: "delivered",
		cancelled: "cancelled",
	};
	setStates(order, ({ state }) => next[state]);
	for (const back of order.returns)
		if (back.state === "requested") back.state = "refunded";
}
