import { create } from "classbin";
import type Cart from "../../cart/Cart";
import { request } from "../../cart/flow/request";
import { type Failure, judge } from "../../cart/flow/verdict";
import { l } from "../../core/country/localizations";
import CoreModel from "../../core/records/CoreModel";
import { UNAUTHORIZED } from "../../core/requests/failures";
import { path } from "../../core/requests/path";
import { getBaseUrl } from "../../core/requests/urls";
import { getUserId } from "../../core/signIn/user";
import type PlaceOrder from "../PlaceOrder";
import { cartOf, type Payment } from "./Payment";
import { PaymentError } from "./PaymentError";
import { pause } from "./pause";
import { readOrder } from "./readOrder";

/** The shop may still be at work: so often it is asked, at this distance. */
const LOOKS = 5;
const PAUSE_MS = 1000;
/** A shop without a proper answer is asked again so often. */
const MISHAPS = 3;
/** Once may be a slip of the line. */
const MISSES = 2;

interface ListedOrder {
	code?: string;
	placed?: string;
	entries?: { product?: { code?: string } }[];
}

/** The carts for which something was sent that may have paid, without a clear answer. */
const doubtful = new Set<string>();

/** From now on, nobody says that a payment for it has failed before the shop was asked. */
export function expectOrder(cart: Cart): void {
	doubtful.add(String(cart.getCode()));
}

/** Whether the shop may have done what was asked, and only the answer got lost. */
export function isUnclear(failure: Failure): boolean {
	const verdict = judge(failure);
	if (failure.status === UNAUTHORIZED) return false;
	return verdict !== "refused" && verdict !== "gone";
}

/**
 * After a payment went wrong: gives the order when the shop has made one all the same,
 * and throws otherwise. A cart is gone once it was ordered. `isUnderWay` says that the
 * shop may still be at work.
 */
export async function settle(
	payment: Payment,
	paymentMethodCode: string,
	failure: unknown,
	isUnderWay = false,
): Promise<PlaceOrder> {
	const cart = cartOf(payment);
	if (!doubtful.has(String(cart.getCode()))) throw failure;
	const isOrdered = await findOut(cart, isUnderWay ? LOOKS : 1);
	if (isOrdered === undefined)
		throw new PaymentError(l("CHECKOUT->PAYMENT_UNCLEAR"));
	if (!isOrdered) throw failure;
	const code = await findCode(cart);
	const { guestUser } = payment;
	return readOrder(
		create("PlaceOrder", { paymentMethodCode, code }, { cart, guestUser }),
	);
}

/** Before anything is sent again: the order that an earlier payment has led to. */
export async function findEarlierOrder(
	payment: Payment,
): Promise<PlaceOrder | undefined> {
	const isOpen = new Error("Nothing was ordered yet");
	try {
		return await settle(payment, "", isOpen);
	} catch (failure) {
		if (failure === isOpen) return undefined;
		throw failure;
	}
}

/** Whether the cart became an order. Nobody knows when the shop can't be asked. */
async function findOut(
	cart: Cart,
	looks: number,
): Promise<boolean | undefined> {
	const seen = { open: 0, gone: 0, unclear: 0, silent: 0 };
	for (;;) {
		// Below another customer there is no such cart either.
		if (cart.owner !== getUserId()) return undefined;
		seen[await look(cart)] += 1;
		if (seen.gone === MISSES) return true;
		if (seen.open === looks) return false;
		if (seen.silent > 0 || seen.unclear === MISHAPS) return undefined;
		if (seen.gone === 0) await pause(PAUSE_MS);
	}
}

async function look(
	cart: Cart,
): Promise<"open" | "gone" | "unclear" | "silent"> {
	const options = { url: cart.url(), params: { fields: "FULL" } };
	try {
		await request((handlers) =>
			new CoreModel().fetch({ ...options, ...handlers }),
		);
		return "open";
	} catch (failure) {
		const verdict = judge(failure as Failure);
		return verdict === "gone" || verdict === "silent" ? verdict : "unclear";
	}
}

/** The newest order of a customer, if it has the same goods. A guest has no list of them. */
export async function findCode({ entries }: Cart): Promise<string | undefined> {
	const user = getUserId();
	if (user === env.API_USER_ANONYMOUS) return undefined;
	const url = getBaseUrl() + path`/users/${user}/orders`;
	const { orders = [] } = await request<{ orders?: ListedOrder[] }>(
		(handlers) => new CoreModel().fetch({ url, ...handlers }),
	).catch(() => ({ orders: [] }));
	const [newest] = orders.toSorted((one, other) =>
		String(other.placed).localeCompare(String(one.placed)),
	);
	const bought = newest?.entries?.map(({ product }) => product?.code) ?? [];
	const paid = entries.map((line) => line.get("product")?.code);
	const isSame = new Set(bought).size === new Set(paid).size;
	return isSame && paid.every((sku) => bought.includes(sku))
		? newest?.code
		: undefined;
}
