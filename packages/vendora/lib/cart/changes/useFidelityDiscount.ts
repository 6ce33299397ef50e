import context from "ambientbox";
import { create } from "classbin";
import { formatPoints, getCurrencySettings } from "../../core/helpers/currency";
import { request } from "../../core/requests/promises";
import type Cart from "../Cart";
import { ensureCart } from "../flow/findCart";
import { makeChange } from "./makeChange";

export interface FidelityDiscount {
	/** True to apply the discount, false to take it back. */
	useFidelityDiscount: boolean;
	value: number;
}

/** Applies a loyalty discount or takes it back, and tells the customer whether that worked. */
export function useFidelityDiscount(
	cart: Cart,
	discount: FidelityDiscount,
): Promise<void> {
	const { value, useFidelityDiscount: isUsed } = discount;
	const { pubsub } = context;
	const wanted = { value };
	let before = cart.get("totalFidelity");
	return cart.turns.take(async () => {
		try {
			await ensureCart(cart);
			before = cart.get("totalFidelity");
			const { unread } = await makeChange(cart, {
				send: () =>
					request((handlers) =>
						cart.save(
							{ totalFidelity: wanted },
							{ customAction: "useFidelityDiscount", ...discount, ...handlers },
						),
					),
				isShown: () =>
					Number(cart.get("totalFidelity")?.value ?? 0) ===
					(isUsed ? value : 0),
			});
			if (unread) pubsub.trigger("error", unread);
			else pubsub.trigger("notify", createNotification(cart, discount));
		} catch (failure) {
			// The cart couldn't be read, so it goes on showing the discount that it had.
			if (cart.get("totalFidelity") === wanted)
				cart.set({ totalFidelity: before });
			pubsub.trigger("error", failure);
			throw failure;
		}
	});
}

function createNotification(
	cart: Cart,
	{ useFidelityDiscount, value }: FidelityDiscount,
) {
	const points = cart.get("fidelityCardUsedPoints") ?? 0;
	const attributes = {
		view: "NotificationCartFidelityView",
		vibrate: true,
		useFidelityDiscount,
		fidelityValue: value,
		fidelityPoints: formatPoints(points),
		fidelityCurrency: getCurrencySettings().symbol,
	};
	return create("Notification", attributes, { parse: true });
}
