import context from "ambientbox";
import type Cart from "../../cart/Cart";
import { getCountryCode } from "../../core/country/countries";
import { getUserId } from "../../core/signIn/user";

/** After that, a cart may be gone for other reasons. */
const LIFETIME = { hours: 1 };

/**
 * A payment that was sent, and of which the app doesn't know yet whether it has led to an
 * order. The note survives the app, which a phone may end while the bank's own app is in
 * front.
 */
interface SentPayment {
	/** The code of the cart; a guest's cart is known by its guid. */
	cart: string;
	/** When the first payment for this cart was sent, in milliseconds. */
	since: number;
	/** Whether one of the payments has ended without a clear answer. */
	isUnclear: boolean;
}

/** For the moment before anything is sent that can pay for a cart. */
export function notePayment(cart: Cart): void {
	const code = String(cart.getCode());
	const earlier = isInDoubt(code) ? findUnclear() : undefined;
	keep({ cart: code, since: Date.now(), isUnclear: false, ...earlier });
}

/** The last payment may have led to an order. */
export function noteUnclear(): void {
	const sent = findUnclear();
	if (sent) keep({ ...sent, isUnclear: true });
}

/** The last payment has surely not led to an order. An earlier one still can. */
export function noteFailure(): void {
	if (!findUnclear()?.isUnclear) forgetUnclear();
}

/** The payment whose outcome the present customer doesn't know. */
export function findUnclear(): SentPayment | undefined {
	return context.settings.get<SentPayment>(getKey()) ?? undefined;
}

/** Whether a cart may have become an order without the customer's knowledge. */
export function isInDoubt(code: string | undefined): boolean {
	return code !== undefined && findUnclear()?.cart === code;
}

/** The customer knows the outcome. `user` is the present one by default. */
export function forgetUnclear(user?: string): void {
	context.settings.remove(getKey(user));
}

function keep(payment: SentPayment): void {
	context.settings.set(getKey(), payment, LIFETIME);
}

/**
 * Each customer has a note of her own in each country, whose shop doesn't know the carts of
 * the others. The note stays after the sign-out, so it has a number in place of her name.
 */
function getKey(user = getUserId()): string {
	const letters = [...user.toLowerCase()];
	const number = letters.reduce(
		(sum, letter) => (sum * 31 + letter.charCodeAt(0)) | 0,
		0,
	);
	return `checkout:unclear:${getCountryCode()}:${number}`;
}
