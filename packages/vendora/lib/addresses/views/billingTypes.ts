import context from "ambientbox";
import Address from "../Address";
import type { CustomerType } from "../addressValues";

/**
 * The billing types to choose from. A customer has at most one address of each type, and the
 * type of a saved address can't change.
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
