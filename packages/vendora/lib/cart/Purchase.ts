import type { Optional } from "../core/helpers/readOptional";
import type { Callback } from "../core/requests/promises";
import type CartDeliveryMethod from "./CartDeliveryMethod";

export type QuantityArguments = Optional<number, Callback<unknown>>;

/** The parent of lines: a cart, or the order that was made of it. */
export interface Purchase {
	isPromoEngineEnabled(): boolean;
	hasAppliedCoupon(): boolean;
	/** An order lacks it, because its lines can't be changed. */
	addQuantityToEntry?(
		entryNumber: number | undefined,
		...args: QuantityArguments
	): void;
}

/** A parent with a URL at the shop. The URLs of its parts begin with that URL. */
export interface CartAtShop {
	getCode(): string | undefined;
	deliveryMethod?: CartDeliveryMethod;
}
