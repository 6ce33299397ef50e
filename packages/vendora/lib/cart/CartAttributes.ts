import type { Money } from "../core/helpers/money";
import type { Attributes } from "../core/records/CoreModel";

/** The cart's own attributes as the back end calculates them. Lines, offers and addresses are records of their own. */
export interface CartAttributes {
	/** The shop finds a customer's cart by this code. */
	code?: string;
	/** The shop finds a guest's cart by this id. */
	guid?: string;
	totalUnitCount?: number;

	subTotal?: Money;
	totalPrice?: Money;
	totalTax?: Money;
	deliveryCost?: Money;
	/** The total without the part that gift cards pay. */
	remainingToPay?: Money;
	/** The discount on products. A coupon's discount is in it. */
	productDiscounts?: Money;
	orderDiscounts?: Money;

	promoEngineEnabled?: boolean;
	/** Whether the shop failed to calculate the promotions in time. */
	promoEngineTimeout?: boolean;
	deliveryMode?: Attributes;
	giftcards?: { code: string; amount: Money }[];

	fidelityCardNumber?: string | null;
	fidelityCardPointsToNextStep?: number | null;
	fidelityCardRewardPoints?: number | null;
	fidelityCardUsablePoints?: number | null;
	fidelityCardUsedPoints?: number | null;
	totalFidelityDiscountAvailable?: Money | null;
	/** The loyalty discounts that this cart allows. */
	fidelityDiscountsAvailable?: { value: number }[] | null;
	/** The loyalty discount in use. */
	totalFidelity?: Money | null;
	canApplyFidelityDiscount?: boolean;

	/** The guid of the guest's cart that was last merged into this one. */
	anonymousCartGuid?: string;
}
