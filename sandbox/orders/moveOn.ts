import { COLLECTION } from "../carts/deliveryMethods";
import type { Order, Row, RowState } from "./Order";

/** What is sent at the same time is one parcel. Gift cards come by email, and have a number all the same. */
export function move(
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

/** Brings everything in an order one step further, also what goes back. */
export function moveOn(order: Order): void {
	const isCollected = order.deliveryMethod === COLLECTION;
	const next: Record<RowState, RowState> = {
		waiting: "shipped",
		shipped: isCollected ? "inStore" : "delivered",
		inStore: "delivered",
		delivered: "delivered",
		cancelled: "cancelled",
	};
	move(order, ({ state }) => next[state]);
	for (const back of order.returns)
		if (back.state === "requested") back.state = "refunded";
}
