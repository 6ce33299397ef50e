import { addressesOf } from "../carts/addresses";
import { billOf } from "../carts/billOf";
import type { Cart } from "../carts/Cart";
import type { Sandbox } from "../sandbox";
import type { Order, PaymentMethod } from "./Order";

/** Makes an order of a cart, which is gone then. Whoever calls has seen to the payment. */
export function placeOrder(
	sandbox: Sandbox,
	cart: Cart,
	paymentMethod: PaymentMethod,
): Order {
	const { carts, customers, orders } = sandbox;
	const { code, country, coupon, deliveryMethod } = cart;
	const { deliveryAddress, paymentAddress } = addressesOf(sandbox, cart);
	const { email, firstName, lastName } =
		customers.find(cart.owner)?.record ?? deliveryAddress ?? {};
	const order = orders.place({
		country,
		owner: cart.owner,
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
	});
	carts.remove(cart);
	return order;
}
