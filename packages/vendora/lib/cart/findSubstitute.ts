import type Cart from "./Cart";
import type CartDeliveryMethod from "./CartDeliveryMethod";

/**
 * Returns the first delivery method on offer when the cart's own method isn't offered any more. The
 * app never replaces the collection in store: the order would go by courier while the customer
 * waits for it in the store.
 */
export function findSubstitute({
	deliveryMethod,
	deliveryMethods,
}: Cart): CartDeliveryMethod | undefined {
	const isOffered = deliveryMethods.get(deliveryMethod.id) !== undefined;
	const isCollected = deliveryMethod.isClickAndCollectMethod();
	return isOffered || isCollected ? undefined : deliveryMethods.at(0);
}
