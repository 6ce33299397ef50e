import type { Money } from "../core/helpers/money";
import type { ImageAttributes } from "../products/Image";

/** The product of a line, in one size. */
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

/** The fields of the form where a gift card is ordered. The line in the cart has the same fields. */
export interface GiftCardOrder {
	/** The product code of the country's gift card. */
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
	/** The full price of one piece. */
	basePrice?: Money;
	totalPrice?: Money;
	totalPriceWithoutDiscounts?: Money;
	salePrice?: Money;
	specialPrice?: Money;
	/** A number as text, for example "30". */
	salePercentageValue?: string;
	totalAppliedDiscounts?: Money;
	fidelitySpentPoints?: number;
	fidelityLinePoints?: number;
	giftcard?: Pick<GiftCardOrder, "nameFrom" | "nameTo" | "email">;
	/** Set by the app when the stock check before the payment found too few pieces. */
	_serverErrorOutOfStock?: boolean;
}
