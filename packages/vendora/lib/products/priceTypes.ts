import { isSalesPricePeriod } from "../core/country/countryRecord";

/** The record that a price is read from; the last four say which price of a product counts. */
export enum PriceType {
	Product = 1,
	SimilarProducts,
	DeliveryMethod,
	/** The price of one piece in a line of the cart. */
	CartEntryBase,
	CartEntryTotal,
	OrderSubtotal,
	OrderTotalBeforeFidelityDiscount,
	OrderDelivery,
	OrderTotal,
	PromoDiscount,
	OrderEntryTotal,
	/** The price of one piece in a row of an order. */
	OrderEntryBase,
	OrderEntryTotalFidelity,

	/** The sales price counts. */
	S,
	/** The full price counts. */
	V,
	/** The sales price counts, and the product has a special price, too. */
	SPS,
	/** The special price counts. */
	SPV,
}

export type PriceKind =
	PriceType.S | PriceType.V | PriceType.SPS | PriceType.SPV;

interface ReducedPrices {
	specialPrice?: number | null;
	salesPrice?: number | null;
}

/** Tells which price of a product counts now. Takes the record or its attributes. */
export function getPriceType(
	price: ReducedPrices | { attributes: ReducedPrices },
): PriceKind {
	const { specialPrice, salesPrice } =
		"attributes" in price ? price.attributes : price;
	const isInSales = Number(salesPrice) > 0 && isSalesPricePeriod();
	if (Number(specialPrice) > 0)
		return isInSales ? PriceType.SPS : PriceType.SPV;
	return isInSales ? PriceType.S : PriceType.V;
}
