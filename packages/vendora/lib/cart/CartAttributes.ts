import type { Money } from "../core/helpers/money";
import type { Attributes } from "../core/records/CoreModel";

/** A cart as the back end reckons it. Its lines, offers and addresses are records of their own. */
export interface CartAttributes {
	/** Names the cart of a customer. */
	code?: string;
	/** Names the cart of a guest. */
	guid?: string;
	totalUnitCount?: number;

	subTotal?: Money;
	totalPrice?: Money;
	totalTax?: Money;
	deliveryCost?: Money;
	/** What gift cards leave of the total. */
	remainingToPay?: Money;
	/** What was taken off; a coupon's part is in the first. */
	productDiscounts?: Money;
	orderDiscounts?: Money;

	promoEngineEnabled?: boolean;
	/** Whether the promotions couldn't be reckoned. */
	promoEngineTimeout?: boolean;
	deliveryMode?: Attributes;
	giftcards?: { code: string; amount: Money }[];

	fidelityCardNumber?: string | null;
	fidelityCardPointsToNextStep?: number | null;
	fidelityCardRewardPoints?: number | null;
	fidelityCardUsablePoints?: number | null;
	fidelityCardUsedPoints?: number | null;
	totalFidelityDiscountAvailable?: Money | null;
	/** What this cart admits. */
	fidelityDiscountsAvailable?: { value: number }[] | null;
	/** The discount in use. */
	totalFidelity?: Money | null;
	canApplyFidelityDiscount?: boolean;

	/** The guest's cart that was last taken over. */
	anonymousCartGuid?: string;
}
