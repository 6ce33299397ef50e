import type Cart from "../../cart/Cart";
import { readTime } from "../../core/helpers/readTime";
import CoreModel from "../../core/records/CoreModel";
import { readRecords } from "../../core/records/readRecords";
import { path } from "../../core/requests/path";
import { request } from "../../core/requests/promises";
import { getBaseUrl } from "../../core/requests/urls";
import { getUserId } from "../../core/signIn/user";
import { findSentPayment } from "./sentPayment";

/** How far a phone's clock may be ahead of the shop's. */
const CLOCK_ERROR_MS = 5 * 60_000;

interface ListedOrder {
	code?: string;
	placed?: string;
	entries?: unknown;
}

/** A row of an order. The shop can also put it into `entry`. */
interface Row {
	product?: { code?: unknown };
	entry?: Row;
}

/**
 * Finds the number of the order that was made from a cart. It is the customer's newest order,
 * if it was placed after the payment began, and has the same goods. After a restart of the app,
 * the lines of a bought cart are missing, and a list of orders needn't have their rows: then they
 * aren't compared. Guests have no list of orders.
 */
export async function findOrderCode(cart: Cart): Promise<string | undefined> {
	const user = getUserId();
	if (user === env.API_USER_ANONYMOUS) return undefined;
	const url = getBaseUrl() + path`/users/${user}/orders`;
	const answer = await request((handlers) =>
		new CoreModel().fetch({ url, ...handlers }),
	).catch(() => ({}));
	const begin = (findSentPayment()?.since ?? Date.now()) - CLOCK_ERROR_MS;
	const newest = readRecords<ListedOrder>(Object(answer).orders)
		.filter(({ placed }) => readTime(placed).valueOf() >= begin)
		.reduce<ListedOrder>(
			(last, order) => (keyOf(order) > keyOf(last) ? order : last),
			{},
		);
	const isComparable =
		!cart.isEmpty() && readRecords(newest.entries).length > 0;
	return !isComparable || hasSameGoods(cart, newest) ? newest.code : undefined;
}

export function hasSameGoods(
	cart: Cart,
	{ entries }: { entries?: unknown },
): boolean {
	const bought = readRecords<Row>(entries).map(({ entry, product }) =>
		String((entry?.product ?? product)?.code),
	);
	const paid = cart.entries.map((line) => String(line.get("product")?.code));
	return (
		paid.every((sku) => bought.includes(sku)) &&
		bought.every((sku) => paid.includes(sku))
	);
}

/** A text that sorts orders by time. For two orders in the same second, their number decides. */
function keyOf({ placed = "", code = "" }: ListedOrder): string {
	return `${placed} ${code}`;
}
