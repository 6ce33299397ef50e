/*
 * Writes a delivery method in the language of the call, with the cost that the caller passes
 * instead of the method's own `euros`.
 */
import type { DeliveryMethod } from "./deliveryMethods";
import type { Writer } from "./Writer";

export function deliveryRecord(
	{ code, name, description }: DeliveryMethod,
	cost: number,
	write: Writer,
) {
	return {
		code,
		name: write.text(name),
		description: write.text(description),
		deliveryCost: write.money(cost),
	};
}
