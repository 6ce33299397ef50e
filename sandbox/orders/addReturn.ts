import type { Order, Return, Row } from "./Order";

/** Adds a return to the order, with a number of its own. */
export function addReturn(
	order: Order,
	pieces: Return["pieces"],
	address?: Return["address"],
): Return {
	const number = `9${order.code.slice(-4)}${order.returns.length + 1}`;
	const requested = new Date();
	const back: Return = { number, requested, state: "requested", pieces };
	if (address) back.address = address;
	order.returns.push(back);
	return back;
}

/** Whether the customer sends a piece back. Cancelled returns don't count. */
export function isReturned({ returns }: Order, row: Row): boolean {
	return returns.some(
		({ state, pieces }) =>
			state !== "cancelled" && pieces.some((piece) => piece.row === row),
	);
}
