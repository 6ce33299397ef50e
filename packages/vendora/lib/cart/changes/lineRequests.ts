/*
 * Wraps the requests that create, change and delete a cart line in promises, so that a change can
 * await them.
 */
import { request } from "../../core/requests/promises";
import type Cart from "../Cart";
import CartEntry from "../CartEntry";
import type { CartEntryAttributes } from "../CartEntryAttributes";

/** Sends a new line. The list gets it when the cart is read again. */
export async function createLine(
	{ entries }: Cart,
	attributes: CartEntryAttributes,
	options: { customAction?: string } = {},
): Promise<CartEntry> {
	const line = new CartEntry({}, { collection: entries });
	await request((handlers) =>
		line.save(attributes, { ...options, ...handlers }),
	);
	return line;
}

export function saveQuantity(
	line: CartEntry,
	quantity?: number,
): Promise<unknown> {
	// The patch carries the quantity alone. `savedQuantity` isn't touched here; `changeQuantity`
	// sets it after the answer.
	const options = { patch: true, attrs: { quantity } };
	return request((handlers) => line.save(null, { ...options, ...handlers }));
}

export function deleteLine(line: CartEntry): Promise<unknown> {
	// With `wait`, the line stays in its list until the deletion has succeeded.
	return request((handlers) => line.destroy({ wait: true, ...handlers }));
}
