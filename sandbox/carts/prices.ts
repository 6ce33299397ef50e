import { findSize } from "../catalogue/products";
import type { Database } from "../database/database";
import { hasSalesPrices } from "../features/country-settings/sales";
import type { Entry } from "./Cart";
import type { Goods } from "./reckoning/Goods";

/** The prices that a product's page shows now. Amounts are in cents. */
export interface Prices {
	full: number;
	special?: number;
	/** Only during the sales. */
	sale?: number;
	salePercent: string;
}

/** Reads the same records that the app follows, so that both see the same price. */
function pricesOf(database: Database, country: string, code: string): Prices {
	const record = database.read(`/prices/ecommerce/${country}/${code}`) as {
		basePrice: number;
		specialPrice?: number;
		isSpecialPrice?: boolean;
		salesPrice?: number;
		salePercentageValue?: string;
	};
	const { basePrice, specialPrice, isSpecialPrice, salesPrice } = record;
	const isOnSale = hasSalesPrices(database, country) && salesPrice;
	return {
		full: cents(basePrice),
		...(isSpecialPrice && specialPrice && { special: cents(specialPrice) }),
		...(isOnSale && { sale: cents(salesPrice) }),
		salePercent: isOnSale ? String(record.salePercentageValue) : "",
	};
}

/** The goods of one line in a cart, with today's prices. */
export interface PricedGoods extends Goods {
	entry: Entry;
	prices: Prices;
}

export function goodsOf(
	database: Database,
	country: string,
	entry: Entry,
): PricedGoods {
	const { sku, quantity, giftCard } = entry;
	if (giftCard)
		return {
			entry,
			prices: { full: giftCard.amount, salePercent: "" },
			quantity,
			price: giftCard.amount,
			isInSales: false,
			isGiftCard: true,
			category: "",
		};
	const { product } = sizeOf(sku);
	const prices = pricesOf(database, country, product.code);
	return {
		entry,
		prices,
		quantity,
		price: prices.sale ?? prices.special ?? prices.full,
		isInSales: prices.sale !== undefined,
		isGiftCard: false,
		category: product.category.code,
	};
}

/**
 * Finds a size that is in a cart. Sizes are checked when they are added, so an unknown one is a
 * mistake in the program.
 */
export function sizeOf(sku: string) {
	const found = findSize(sku);
	if (!found) throw new Error(`There is no size ${sku}`);
	return found;
}

export function cents(value: number): number {
	return Math.round(value * 100);
}
