import type { Money } from "../core/helpers/money";
import type { ImageAttributes } from "../products/Image";

/** What a line of a cart holds, in one size. */
export interface CartProduct {
	/** The SKU. */
	code?: string;
	/** The product's code. */
	baseProduct?: string;
	name?: string;
	summary?: string;
	color?: string;
	size?: { value?: string };
	sizes?: { value?: string }[];
	categories?: { code: string }[];
	images?: ImageAttributes[];
	giftcard?: boolean | string;
	isInSales?: boolean;
	isSpecialPrice?: boolean;
	isNewArrival?: boolean;
	isLookBook?: boolean;
	seasonCode?: string;
	season?: string;
	algoliaIndexByQueryID?: number;
}

/** What a gift card is bought with, and comes back with. */
export interface GiftCardOrder {
	/** The country's gift card, which is a product. */
	code?: string;
	amount?: number;
	nameFrom?: string;
	nameTo?: string;
	email?: string;
	emailCheck?: string;
	emailMessage?: string;
	deliveryDate?: string;
	agreeCheck?: string;
}

/** A line of a cart as the back end has it. */
export interface CartEntryAttributes extends GiftCardOrder {
	entryNumber?: number;
	quantity?: number;
	product?: CartProduct;
	/** Of one piece, at full price. */
	basePrice?: Money;
	totalPrice?: Money;
	totalPriceWithoutDiscounts?: Money;
	salePrice?: Money;
	specialPrice?: Money;
	/** As "30". */
	salePercentageValue?: string;
	totalAppliedDiscounts?: Money;
	fidelitySpentPoints?: number;
	fidelityLinePoints?: number;
	giftcard?: Pick<GiftCardOrder, "nameFrom" | "nameTo" | "email">;
	/** The app's own: the check before the payment found too few. */
	_serverErrorOutOfStock?: boolean;
}
