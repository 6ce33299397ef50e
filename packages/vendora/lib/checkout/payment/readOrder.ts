import { pause } from "../../core/helpers/pause";
import { judge } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import type PlaceOrder from "../PlaceOrder";

const PAUSES_MS = [0, 500, 2000];

/**
 * Reads the shop's confirmation of an order, with several tries if necessary. If they all fail, it
 * returns the order without the confirmation, because the order was placed all the same. `isRead`
 * is false for such an order.
 */
export async function readOrder(order: PlaceOrder): Promise<PlaceOrder> {
	const code = order.get("code");
	for (const ms of code ? PAUSES_MS : []) {
		await pause(ms);
		try {
			const network = `placeOrder:${order.isNew() ? code : order}`;
			await request((handlers) => order.fetch({ network, ...handlers }));
			if (isRead(order)) break;
		} catch (failure) {
			if (judge(failure) === "silent") break;
		}
	}
	return order;
}

export function isRead(order: PlaceOrder): boolean {
	return order.fetched && order.get("entries") !== undefined;
}
