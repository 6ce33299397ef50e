import { isSalesPricePeriod } from "../core/country/countryRecord";

/** Where a price is read from, and how it stands against the sales. */
export enum PriceType {
	Product = 1,
	SimilarProducts,
	DeliveryMethod,
	/** Of one piece in a line of the cart. */
	CartEntryBase,
	CartEntryTotal,
	OrderSubtotal,
	OrderTotalBeforeFidelityDiscount,
	OrderDelivery,
	OrderTotal,
	PromoDiscount,
	OrderEntryTotal,
	/** Of one piece in a row of an order. */
	OrderEntryBase,
	OrderEntryTotalFidelity,

	/** The sales price counts. */
	S,
	/** The full price does. */
	V,
	/** The sales price of a product that has a special one as well. */
	SPS,
	/** The special price. */
	SPV,
}

export type PriceKind =
	PriceType.S | PriceType.V | PriceType.SPS | PriceType.SPV;

interface ReducedPrices {
	specialPrice?: number | null;
	salesPrice?: number | null;
}

/** How a product's price stands now, from its record or a plain copy of that. */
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
