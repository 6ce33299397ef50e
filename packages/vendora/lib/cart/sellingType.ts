import type { CartEntryAttributes } from "./CartEntryAttributes";

/** Full price, sales price, special price, and sales with a special price. */
export const SELLING_TYPES = {
	CART_ENTRY_TYPE_V: "V",
	CART_ENTRY_TYPE_S: "S",
	CART_ENTRY_TYPE_SPV: "SPV",
	CART_ENTRY_TYPE_SPS: "SPS",
} as const;

export type SellingType = (typeof SELLING_TYPES)[keyof typeof SELLING_TYPES];

/** The selling type of a line, or null when its prices contradict its flags. */
export function sellingTypeOf({
	product,
	salePrice,
	specialPrice,
	salePercentageValue,
}: CartEntryAttributes): SellingType | null {
	const percentage = Number.parseInt(salePercentageValue ?? "", 10);
	const isOnSale = product?.isInSales === true || percentage > 0;
	const isSpecial = Boolean(product?.isSpecialPrice);
	const hasSalePrice = isOnSale && Boolean(salePrice);
	const hasSpecialPrice = isSpecial && Boolean(specialPrice);
	if (hasSalePrice) return isSpecial ? "SPS" : "S";
	if (!hasSpecialPrice) return "V";
	return isOnSale ? null : "SPV";
}
