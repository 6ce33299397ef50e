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
	const own = address.isNew() ? undefined : address.get("customerBillingType");
	const isFree = (type: string) =>
		type !== own && !book?.isBillingTypeLimitReached(type as CustomerType);
	const collection = [
		...types.filter(({ value }) => isFree(value)),
		...types.filter(({ value }) => value === own),
	];
	return {
		collection,
		selectedValue: own ?? collection[0]?.value,
		disabled: own !== undefined,
	};
}
