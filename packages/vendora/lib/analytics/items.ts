import context from "ambientbox";
import { slugifyValue } from "./slugify";

/** A product as it tells of itself; also a line of a cart or an order, and a wish. */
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
		/** Its place in a list, from 1. */
		index?: number;
	};
}

export interface ItemOptions {
	/** Stands for the record's own. */
	category?: string | null;
	/** For records without one of their own; `true` adds that alone. */
	quantity?: number | boolean;
	index?: boolean;
	/** How many of the sizes are there: on unless it is switched off. */
	variant?: boolean;
}

/** An item with the names that the analytics service knows. */
export type Item = Record<string, unknown>;

const BRAND = "Verdalia Orso";

export function getItems(
	records: readonly Trackable[] = [],
	{ category, quantity, index, variant = true }: ItemOptions = {},
): Item[] {
	return records.map((record) => {
		const told = record.toAnalytics();
		const fallback = quantity === true ? undefined : quantity;
		return {
			item_id: told.code,
			item_name: told.name,
			item_category: slugifyValue(category || told.category),
			item_brand: BRAND,
			price: told.price,
			currency: told.currencyIso,
			dimensions15: told.discountPercentage,
			dimensions29: told.seasonCode,
			...(variant && { item_variant: told.availableVariantsPercentage }),
			...(quantity && { quantity: told.quantity || fallback }),
			...(index && { index: told.index }),
		};
	});
}

/** The same event has a list on iOS and a record on Android. */
export function getSingleItem(items: Item[]): Item | Item[] {
	const isList = context.device.isIos();
	return isList ? items.slice(0, 1) : (items[0] ?? {});
}
