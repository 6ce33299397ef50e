import { randomInt, randomUUID } from "node:crypto";
import type { Cart, Entry } from "./Cart";
import { HOME_DELIVERY } from "./deliveryMethods";

/** All open carts, of guests and of customers. */
export class Carts {
	#carts: Cart[] = [];

	/** False while the promotion engine is out of order. */
	hasPromotions = true;
	/** Whether a removal gives the other lines of the cart new numbers, as in some shops. */
	renumbersLines = false;

	/** The newest first. */
	get all(): readonly Cart[] {
		return this.#carts;
	}

	create(country: string, owner?: string): Cart {
		const cart: Cart = {
			code: String(randomInt(1e7, 1e8)),
			guid: randomUUID(),
			country,
			owner,
			entries: [],
			nextEntryNumber: 0,
			loyaltyDiscount: 0,
			deliveryMethod: HOME_DELIVERY,
			giftCards: [],
			addresses: [],
		};
		this.#carts.unshift(cart);
		return cart;
	}

	/** All carts of a customer in one country. */
	ownedBy(owner: string, country: string): Cart[] {
		return this.#carts.filter(
			(cart) => cart.owner === owner && cart.country === country,
		);
	}

	/** `id` is the cart's code for a customer, and its guid for a guest. */
	find(id: unknown, country: string, owner?: string): Cart | undefined {
		return this.#carts.find(
			(cart) =>
				cart.country === country &&
				cart.owner === owner &&
				id === (owner ? cart.code : cart.guid),
		);
	}

	remove(cart: Cart): void {
		this.#carts = this.#carts.filter((other) => other !== cart);
	}

	removeEntry(cart: Cart, entry: Entry): void {
		cart.entries.splice(cart.entries.indexOf(entry), 1);
		if (!this.renumbersLines) return;
		for (const [index, left] of cart.entries.entries())
			left.entryNumber = index;
		cart.nextEntryNumber = cart.entries.length;
	}

	/** Moves everything from one cart to another, and removes the empty one. */
	merge(from: Cart, into: Cart): void {
		for (const { sku, quantity, giftCard } of from.entries)
			addTo(into, sku, quantity, giftCard);
		if (!into.loyaltyDiscount) into.coupon ??= from.coupon;
		this.remove(from);
	}
}

/** Raises the quantity when the size has a line already. Each gift card gets its own line. */
export function addTo(
	cart: Cart,
	sku: string,
	quantity: number,
	giftCard?: Entry["giftCard"],
): Entry {
	const known = cart.entries.find((entry) => entry.sku === sku);
	if (known && !giftCard) {
		known.quantity += quantity;
		return known;
	}
	const entryNumber = cart.nextEntryNumber++;
	const entry = { entryNumber, sku, quantity, giftCard };
	cart.entries.push(entry);
	return entry;
}
