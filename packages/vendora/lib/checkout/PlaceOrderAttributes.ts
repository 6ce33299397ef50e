import type { AddressAttributes } from "../addresses/AddressAttributes";
import type { CartEntryAttributes } from "../cart/CartEntryAttributes";
import type { Money } from "../core/helpers/money";

/** The values that a payment sends, and later the order that the shop has confirmed. */
export interface PlaceOrderAttributes {
	/** How it is to be paid: a code of `payment/methods`. */
	paymentMethodCode?: string;
	conditions?: boolean;
	privacy?: boolean;
	/** The wallet's name, and the approval that it gave. */
	paymentId?: string;
	authorizationId?: string;

	/** The order's number. Before a payment by gift card is sent, it is the code of the gift card. */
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
