import type Cart from "./Cart";
import type CartDeliveryMethod from "./CartDeliveryMethod";

/**
 * Gives the delivery method that takes the place of the cart's own one, when that isn't on offer
 * any more. An order to collect is never changed by the app: it would go by courier while the
 * customer waits for it in the store.
 */
export function findSubstitute({
	deliveryMethod,
	deliveryMethods,
}: Cart): CartDeliveryMethod | undefined {
	const isOffered = deliveryMethods.get(deliveryMethod.id) !== undefined;
	const isCollected = deliveryMethod.isClickAndCollectMethod();
	return isOffered || isCollected ? undefined : deliveryMethods.at(0);
}
