import type { Customer } from "./Customer";

/**
 * What a feature keeps for each customer stands in the feature's own folder: this gives
 * a function that finds it, and makes it when it's asked for first.
 */
export function keptFor<Kept>(
	first: (customer: Customer) => Kept,
): (customer: Customer) => Kept {
	const all = new WeakMap<Customer, Kept>();
	return (customer) => {
		const kept = all.get(customer) ?? first(customer);
		all.set(customer, kept);
		return kept;
	};
}
