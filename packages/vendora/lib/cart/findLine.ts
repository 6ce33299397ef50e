import { isEqual } from "underscore";
import type CartEntry from "./CartEntry";

/** The same goods in the lines as they are now: the shop may count them anew. */
export function findLine(
	lines: CartEntry[],
	wanted: CartEntry,
): CartEntry | undefined {
	const alike = lines.filter((line) => isAlike(line, wanted));
	return alike.find(({ id }) => id === wanted.id) ?? alike[0];
}

/** Gift cards are all one product: they differ in what they are worth, and for whom. */
export function isAlike(one: CartEntry, other: CartEntry): boolean {
	return isEqual(identityOf(one), identityOf(other));
}

function identityOf({ attributes }: CartEntry): unknown[] {
	const { product, giftcard, basePrice } = attributes;
	return giftcard
		? [product?.code, giftcard, basePrice?.value]
		: [product?.code];
}
