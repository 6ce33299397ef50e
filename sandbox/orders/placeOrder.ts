import { addressesOf } from "../carts/addresses";
import { billOf } from "../carts/billOf";
import type { Cart } from "../carts/Cart";
import type { Sandbox } from "../sandbox";
import type { Order, PaymentMethod } from "./Order";
import type { NewOrder } from "./orders";

/** Makes an order from a cart, and removes the cart. The caller must take the payment. */
export function placeOrder(
	sandbox: Sandbox,
	cart: Cart,
	paymentMethod: PaymentMethod,
): Order {
	const order = sandbox.orders.place(freeze(sandbox, cart, paymentMethod));
	sandbox.carts.remove(cart);
	return order;
}

/** Copies the cart with today's prices and addresses, which can change later. */
export function freeze(
	sandbox: Sandbox,
	cart: Cart,
	paymentMethod: PaymentMethod,
): NewOrder {
	const { code, country, owner, coupon, deliveryMethod } = cart;
	const { deliveryAddress, paymentAddress } = addressesOf(sandbox, cart);
	const { email, firstName, lastName } =
		sandbox.customers.find(owner)?.record ?? deliveryAddress ?? {};
	return {
		country,
		owner,
		buyer: {
			email: String(email ?? ""),
			name: `${firstName ?? ""} ${lastName ?? ""}`.trim(),
		},
		cart: code,
		bill: billOf(sandbox, cart),
		coupon,
		deliveryMethod,
		paymentMethod,
		shippingAddress: structuredClone(deliveryAddress),
		billingAddress: structuredClone(paymentAddress),
	};
}
