import { isEqual } from "underscore";
import type CartEntry from "./CartEntry";

/**
 * Finds a line again among the current lines by its goods. Its number alone isn't enough: after
 * a removal, the shop may give the lines new numbers.
 */
export function findLine(
	lines: CartEntry[],
	wanted: CartEntry,
): CartEntry | undefined {
	const alike = lines.filter((line) => isAlike(line, wanted));
	return alike.find(({ id }) => id === wanted.id) ?? alike[0];
}

/** All gift cards are the same product, so their amount and their recipient are compared, too. */
export function isAlike(one: CartEntry, other: CartEntry): boolean {
	return isEqual(identityOf(one), identityOf(other));
}

export function identityOf({ attributes }: CartEntry): unknown[] {
	const { product, giftcard, basePrice } = attributes;
	const code = String(product?.code);
	return giftcard ? [code, giftcard, basePrice?.value] : [code];
}
