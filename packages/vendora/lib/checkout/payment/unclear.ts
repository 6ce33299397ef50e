import context from "ambientbox";
import type Cart from "../../cart/Cart";
import { getUserId } from "../../core/signIn/user";

/** Survives the app, which a phone may end while a bank's own app is in front. */
const KEY = "checkout:unclear";
/** Later, a cart may be gone for other reasons. */
const LIFETIME = { hours: 1 };

/** A cart for which something was sent that may have paid. */
interface Unclear {
	/** By its code, a guest's by its guid. */
	cart: string;
	user: string;
}

/** From now on, nobody says that a payment for it has failed before the shop was asked. */
export function keepUnclear(cart: Cart): void {
	const unclear = { cart: String(cart.getCode()), user: getUserId() };
	context.settings.set(KEY, unclear, LIFETIME);
}

/** The cart of whoever shops now, if nobody knows whether it was paid. */
export function findUnclear(): string | undefined {
	const { cart, user } = context.settings.get<Unclear>(KEY) ?? {};
	return user === getUserId() ? cart : undefined;
}

/** Whether something was sent for the cart of which nobody knows for sure that it didn't pay. */
export function isInDoubt(code: string | undefined): boolean {
	return code !== undefined && findUnclear() === code;
}

/** The customer knows what became of it. */
export function forgetUnclear(): void {
	context.settings.remove(KEY);
}
