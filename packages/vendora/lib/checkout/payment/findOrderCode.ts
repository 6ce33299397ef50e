import type Cart from "../../cart/Cart";
import CoreModel from "../../core/records/CoreModel";
import { path } from "../../core/requests/path";
import { request } from "../../core/requests/promises";
import { getBaseUrl } from "../../core/requests/urls";
import { getUserId } from "../../core/signIn/user";

interface Answer {
	orders?: (ListedOrder | null)[] | null;
}

interface ListedOrder {
	code?: string;
	placed?: string;
	entries?: ({ product?: { code?: string } | null } | null)[] | null;
}

/**
 * The number of the order that a cart has become: a customer's newest one, if it has the
 * same goods. A guest has no list of them.
 */
export async function findOrderCode(cart: Cart): Promise<string | undefined> {
	const user = getUserId();
	if (user === env.API_USER_ANONYMOUS) return undefined;
	const url = getBaseUrl() + path`/users/${user}/orders`;
	const { orders }: Answer = await request<Answer>((handlers) =>
		new CoreModel().fetch({ url, ...handlers }),
	).catch(() => ({}));
	const newest = (orders ?? []).reduce<ListedOrder>(
		(last, order) => (ageOf(order) > ageOf(last) ? { ...order } : last),
		{},
	);
	const bought = newest.entries?.map((row) => row?.product?.code) ?? [];
	const paid = cart.entries.map((line) => line.get("product")?.code);
	const isSame =
		paid.every((sku) => bought.includes(sku)) &&
		bought.every((sku) => paid.includes(sku));
	return isSame ? newest.code : undefined;
}

/** The younger, the greater, as a text: the shop counts seconds. */
function ageOf(order: ListedOrder | null): string {
	return `${order?.placed ?? ""} ${order?.code ?? ""}`;
}
