import type { CartProduct } from "../cart/CartEntryAttributes";
import type { SellingType } from "../cart/sellingType";
import type { Money } from "../core/helpers/money";

/** An order as the shop sends it, without the parts that become records of their own. */
export interface OrderAttributes {
	code?: string;
	status?: string;
	/** The status in words, for the customer. */
	statusDisplay?: string;
	placed?: string;
	created?: string;
	/** "Y" for yes, and anything else for no. */
	returnable?: string;
	changeable?: string;
	/** The last day for returns. */
	returnableDate?: string;
	deliveryMode?: {
		code?: string;
		name?: string;
		description?: string;
		deliveryCost?: Money;
	};
	promoCode?: string;
	totalTax?: Money;
	totalFidelityDiscountAvailable?: Money;
	fidelityCardRewardPoints?: number;
	fidelitySpentPoints?: number;
}

/** A piece of an order, on its way to the customer or back. */
export interface OrderEntryAttributes {
	/** The number of its parcel or its return, or "WAITING" before it is sent. */
	entryNumber?: string | null;
	entryType?: string;
	status?: string;
	statusDisplay?: string;
	quantity?: number;
	returnable?: boolean;
	returned?: boolean;
	changeable?: boolean;
	basePrice?: Money;
	originalPrice?: Money;
	totalPrice?: Money;
	salePrice?: Money;
	specialPrice?: Money;
	sellingType?: SellingType | "";
	fidelityDiscount?: Money;
	fidelityPoints?: number;
	fidelitySpentPoints?: number;
	returnDate?: string;
	returnStatusDisplay?: string;
	/** "GIFTCARD" for a gift card, which comes without a parcel. */
	trackingNumber?: string;
	/** The URL of the courier's page about the parcel. */
	trackingInformation?: string;
}

/** The size that was bought. */
export type OrderProductAttributes = Omit<CartProduct, "images" | "giftcard">;
