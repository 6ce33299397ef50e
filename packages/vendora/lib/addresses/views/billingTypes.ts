import context from "ambientbox";
import Address from "../Address";
import type { CustomerType } from "../addressValues";

/**
 * Who an invoice can be for. A customer has one address of each type, which keeps its
 * type once it is saved.
 */
export function offerBillingTypes(address: Address) {
	const types = Address.getCustomerBillingTypes();
	const book = context.auth.isLoggedIn() ? context.user?.addresses : undefined;
	const chosen = address.get("customerBillingType");
	const own = address.isNew() ? undefined : chosen;
	const isFree = (type: string) =>
		type !== own && !book?.isBillingTypeLimitReached(type as CustomerType);
	const collection = [
		...types.filter(({ value }) => isFree(value)),
		...types.filter(({ value }) => value === own),
	];
	return {
		collection,
		selectedValue: (
			collection.find(({ value }) => value === chosen) ?? collection[0]
		)?.value,
		disabled: own !== undefined,
	};
}
