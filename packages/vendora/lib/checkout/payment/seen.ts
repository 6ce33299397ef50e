import { omit } from "underscore";
import type Cart from "../../cart/Cart";
import { identityOf } from "../../cart/findLine";
import { l } from "../../core/country/localizations";
import { PaymentError } from "./PaymentError";
import { amountDue, toCents } from "./priceOf";

/**
 * What the customer has seen of the cart. A later state of the cart is compared with it. A part that
 * is missing here isn't compared.
 */
export interface Seen {
	/** The products, each with its quantity. */
	goods?: string;
	method?: unknown;
	address?: string;
	invoice?: string;
	total?: number;
	/** The part of the total that gift cards don't pay. */
	due?: number;
}

const MESSAGES = {
	goods: "CHECKOUT->GOODS_CHANGED",
	method: "CHECKOUT->DELIVERY_CHANGED",
	address: "CHECKOUT->DELIVERY_CHANGED",
	invoice: "CHECKOUT->DELIVERY_CHANGED",
	total: "CHECKOUT->PRICE_CHANGED",
	due: "CHECKOUT->PRICE_CHANGED",
} as const;

const PARTS = Object.keys(MESSAGES) as (keyof Seen)[];

export function summarizeCart(cart: Cart): Seen {
	const { added, billingAddress, deliveryMethod, entries, shippingAddress } =
		cart;
	const pieces: Record<string, number> = {};
	for (const line of [...entries.models, ...added]) {
		const name = JSON.stringify(identityOf(line));
		pieces[name] = (pieces[name] ?? 0) + (line.get("quantity") ?? 0);
	}
	return {
		goods: JSON.stringify(Object.entries(pieces).sort()),
		// Gift cards are sent by e-mail.
		...(!cart.isDigitalCart() && {
			method: deliveryMethod.id,
			address: String(shippingAddress),
		}),
		// Without an invoice, the shop can use the delivery address in its place.
		...(billingAddress.isBilling() && { invoice: String(billingAddress) }),
		total: toCents(cart.getTotalPrice()),
		due: amountDue(cart),
	};
}

/** Finds the first part of the cart that isn't as the customer has seen it. */
export function findChange(cart: Cart, seen: Seen): keyof Seen | undefined {
	const now = summarizeCart(cart);
	return PARTS.find(
		(part) => seen[part] !== undefined && seen[part] !== now[part],
	);
}

/**
 * Whether more than the price has changed, or a product has sold out. Only the cart's own page shows
 * all of that.
 */
export function isOutdated(cart: Cart, seen: Seen): boolean {
	const change = findChange(cart, omit(seen, "total", "due"));
	return change !== undefined || cart.entries.someSoldOut();
}

/** Throws when the cart isn't as the customer has seen it. */
export function expectSeen(cart: Cart, seen: Seen): void {
	if (cart.isEmpty()) throw new PaymentError(l("CHECKOUT->EMPTY_CART"));
	const change = findChange(cart, seen);
	if (change) throw new PaymentError(l(MESSAGES[change]));
}

/** From now on, the customer has seen the price that the cart has now. */
export function acceptPrice(cart: Cart, seen: Seen): void {
	const { total, due } = summarizeCart(cart);
	if (seen.total !== undefined) seen.total = total;
	if (seen.due !== undefined) seen.due = due;
}
