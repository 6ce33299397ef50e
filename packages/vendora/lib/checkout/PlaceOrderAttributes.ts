import type { AddressAttributes } from "../addresses/AddressAttributes";
import type { CartEntryAttributes } from "../cart/CartEntryAttributes";
import type { Money } from "../core/helpers/money";

/** What a payment sends, and then the order as the shop confirms it. */
export interface PlaceOrderAttributes {
	/** How it is to be paid: a code of `payment/methods`. */
	paymentMethodCode?: string;
	conditions?: boolean;
	privacy?: boolean;
	/** The wallet's name, and the approval that it gave. */
	paymentId?: string;
	authorizationId?: string;

	/** The order's number. In a payment by gift card that is still to be sent, the card's code. */
	code?: string;
	/** How it was paid: a code of `payment/methods`. */
	paymentMode?: string;
	entries?: CartEntryAttributes[];
	user?: { uid?: string; name?: string };
	paymentInfo?: { billingAddress?: AddressAttributes };
	deliveryAddress?: AddressAttributes;
	deliveryMode?: { code?: string; name?: string; description?: string };
	/** The gift cards that paid. */
	giftcards?: { code: string; amount: Money }[];
	promoEngineEnabled?: boolean;
	fidelityCardRewardPoints?: number | null;

	subTotal?: Money;
	subtotalWithoutDiscounts?: Money;
	productDiscounts?: Money;
	orderDiscounts?: Money;
	totalFidelity?: Money | null;
	deliveryCost?: Money;
	totalTax?: Money;
	totalPrice?: Money;
	remainingToPay?: Money;
}
