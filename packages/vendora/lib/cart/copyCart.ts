import { create } from "classbin";
import type Cart from "./Cart";

/**
 * A payment works on a copy, so that a reload of the cart doesn't change what is being paid.
 * The copy has the same line records as the cart, and becomes their parent.
 */
export function copyCart(cart: Cart): Cart {
	const copy: Cart = Reflect.construct(cart.constructor, [cart.attributes]);
	copy.owner = cart.owner;
	copy.fetched = cart.fetched;

	copy.entries = cart.entries.clone();
	copy.productDiscounts = cart.productDiscounts.clone();
	copy.orderDiscounts = cart.orderDiscounts.clone();
	copy.deliveryMethods = cart.deliveryMethods.clone();
	copy.paymentMethods = cart.paymentMethods.clone();
	copy.giftCards = cart.giftCards.clone();
	const { entries, deliveryMethods, paymentMethods, giftCards } = copy;
	for (const list of [entries, deliveryMethods, paymentMethods, giftCards])
		list.parent = copy;
	for (const line of entries.models) line.parent = copy;

	const { attributes: coupon } = cart.coupon;
	const { attributes: authorization } = cart.authorization;
	const { attributes: deliveryMethod } = cart.deliveryMethod;
	copy.coupon = create("CartCoupon", coupon, { parent: cart });
	copy.authorization = create("CartAuthorization", authorization, {
		parent: cart,
	});
	copy.deliveryMethod = create("CartDeliveryMethod", deliveryMethod, {
		parent: copy,
		parse: true,
	});
	copy.shippingAddress = cart.shippingAddress.clone().refreshStoreInfo();
	copy.billingAddress = cart.billingAddress.clone();
	return copy;
}
