import type Cart from "../../cart/Cart";
import { formatMoney } from "../../core/helpers/currency";

/** What is left to pay for a cart, as money. */
export function priceOf(cart: Cart): string {
	return formatMoney(cart.getRemainingToPay(), cart.getCurrency());
}
