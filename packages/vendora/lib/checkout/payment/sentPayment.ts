import context from "ambientbox";
import type Cart from "../../cart/Cart";
import { getCountryCode } from "../../core/country/countries";
import { getUserId } from "../../core/signIn/user";

/**
 * How long the note is kept. It must last while a phone is off for a night. After that, a missing
 * cart no longer proves that the shop has made an order.
 */
const LIFETIME = { hours: 24 };

/**
 * A payment that was sent, while the app doesn't know yet whether it has led to an order. This
 * note is stored, because a phone may close the app while the bank's own app is in front.
 */
interface SentPayment {
	/** The code of the cart; a guest's cart is known by its guid. */
	cart: string;
	/** When the first payment for this cart was sent, in milliseconds. */
	since: number;
	/** When the last payment was sent, or ended without a clear answer, in milliseconds. */
	last: number;
	/** Whether one of the payments has ended without a clear answer. */
	isUnclear: boolean;
	/** Whether the app has promised the customer to tell the result. */
	isPromised?: boolean;
}

/** Stores the note. Must be called before the first request that can pay for a cart. */
export function noteSentPayment(cart: Cart): void {
	const code = String(cart.getCode());
	const earlier = mayBeOrdered(code) ? findSentPayment() : undefined;
	const now = Date.now();
	keep({ cart: code, since: now, isUnclear: false, ...earlier, last: now });
}

/** Notes that the last payment may have led to an order. */
export function noteUnclearResult(): void {
	const sent = findSentPayment();
	if (sent) keep({ ...sent, isUnclear: true, last: Date.now() });
}

/** Notes that the customer has read that the payment is unclear. */
export function notePromiseToTell(): void {
	const sent = findSentPayment();
	if (sent) keep({ ...sent, isPromised: true });
}

/** Notes that the last payment hasn't led to an order. An earlier one still can. */
export function noteFailedPayment(): void {
	if (!findSentPayment()?.isUnclear) forgetSentPayment();
}

/** Finds the payment whose result isn't known yet. `user` is the present customer by default. */
export function findSentPayment(user?: string): SentPayment | undefined {
	return context.settings.get<SentPayment>(getKey(user)) ?? undefined;
}

/** Whether the shop may have made an order from a cart without the app's knowledge. */
export function mayBeOrdered(code: string | undefined): boolean {
	return code !== undefined && findSentPayment()?.cart === String(code);
}

/** Removes the note, because the result is known. `user` is the present customer by default. */
export function forgetSentPayment(user?: string): void {
	context.settings.remove(getKey(user));
}

function keep(payment: SentPayment): void {
	context.settings.set(getKey(), payment, LIFETIME);
}

/**
 * The key of the note. Each customer has one for each country, because every country's shop
 * has its own carts. The note stays after the sign-out, so its key has a number instead of the
 * customer's name.
 */
function getKey(user = getUserId()): string {
	const letters = [...user.toLowerCase()];
	const number = letters.reduce(
		(sum, letter) => (sum * 31 + letter.charCodeAt(0)) | 0,
		0,
	);
	return `checkout:unclear:${getCountryCode()}:${number}`;
}
