import context from "ambientbox";
import { slugifyValue } from "./slugify";

/** A product, or a line of a cart or an order, or a wish. */
export interface Trackable {
	toAnalytics(): {
		code?: string;
		name?: string | null;
		category?: string;
		/** Selling price. */
		price?: number | null;
		currencyIso?: string;
		/** As "30%". */
		discountPercentage?: string;
		seasonCode?: string;
		availableVariantsPercentage?: unknown;
		quantity?: number;
		/** Its position in a list, from 1. */
		index?: number;
	};
}

export interface ItemOptions {
	/** Used in place of the record's own category. */
	category?: string | null;
	/** The quantity for records that have none. With `true`, only records with a quantity get one. */
	quantity?: number | boolean;
	index?: boolean;
	/** Whether to add the share of sizes in stock; true by default. */
	variant?: boolean;
}

/** An item in the form of the analytics service. */
export type Item = Record<string, unknown>;

const BRAND = "Verdalia Orso";

export function getItems(
	records: readonly Trackable[] = [],
	{ category, quantity, index, variant = true }: ItemOptions = {},
): Item[] {
	return records.map((record) => {
		const data = record.toAnalytics();
		const fallback = quantity === true ? undefined : quantity;
		return {
			item_id: data.code,
			item_name: data.name,
			item_category: slugifyValue(category || data.category),
			item_brand: BRAND,
			price: data.price,
			currency: data.currencyIso,
			dimensions15: data.discountPercentage,
			dimensions29: data.seasonCode,
			...(variant && { item_variant: data.availableVariantsPercentage }),
			...(quantity && { quantity: data.quantity || fallback }),
			...(index && { index: data.index }),
		};
	});
}

/** On iOS the service wants a list with the item, on Android the item itself. */
export function getSingleItem(items: Item[]): Item | Item[] {
	const isList = context.device.isIos();
	return isList ? items.slice(0, 1) : (items[0] ?? {});
}
