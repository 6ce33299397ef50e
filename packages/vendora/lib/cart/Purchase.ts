import type { Callback } from "../core/requests/promises";

export type QuantityArguments =
	[change?: number, done?: Callback<unknown>] | [done: Callback<unknown>];

/** What lines belong to: a cart, or the order that was made of it. */
export interface Purchase {
	isPromoEngineEnabled(): boolean;
	hasAppliedCoupon(): boolean;
	/** Only a cart can still be changed. */
	addQuantityToEntry?(
		entryNumber: number | undefined,
		...args: QuantityArguments
	): void;
}

/** What has an address below the customer's, where its parts are, too. */
export interface CartAtShop {
	getCode(): string | undefined;
}
