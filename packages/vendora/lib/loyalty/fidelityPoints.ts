import {
	getFidelityPointWithFullPrice,
	getFidelityPointWithSalesPrice,
} from "../core/country/countryRecord";
import type ProductPrice from "../products/ProductPrice";
import { PriceType } from "../products/priceTypes";

type Value = number | string | ProductPrice | null | undefined;

const SALES = [PriceType.S, PriceType.SPS];

/**
 * The points that a price earns, or null without a price. `onSale` counts for plain amounts
 * alone, because the record of a product's price knows whether it is reduced.
 */
export function getFidelityPointsFromPrice(
	value: Value,
	onSale = false,
): number | null {
	if (typeof value === "object" && value)
		return toPoints(value.getSellingPrice(), SALES.includes(value.type));
	if (value !== 0 && !value) return null;
	return toPoints(Number(value), onSale);
}

function toPoints(price: number | undefined, onSale: boolean): number {
	const rate = onSale
		? getFidelityPointWithSalesPrice()
		: getFidelityPointWithFullPrice();
	const points = Number(price) * Number(rate);
	return (points > 0 ? Math.floor(points) : points) || 0;
}
