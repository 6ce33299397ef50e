import { chanceOf } from "../garments/cloth/chance";
import { findSize } from "./products";

interface StoreStock {
	/** On display, where customers find it by themselves. */
	floor: number;
	/** Behind the door, from where the staff bring it. */
	stockroom: number;
}

/** So many kinds of stock there are; stores of the same kind have the same goods. */
export const STOCK_KINDS = 5;

export function stockKindOf(storeId: string): number {
	return Number(storeId) % STOCK_KINDS;
}

/** What a kind of store has of a size: something on both sides of the door, on one, or nothing. */
export function storeStockOf(kind: number, sku: string): StoreStock {
	const { article, colorName } = findSize(sku)?.product ?? {};
	const isGone = !colorName || article?.soldOut?.includes(colorName);
	if (isGone) return { floor: 0, stockroom: 0 };
	const chance = chanceOf(`${kind}-${sku}`);
	return {
		floor: Math.max(0, Math.round(chance(-2, 3))),
		stockroom: Math.max(0, Math.round(chance(-3, 4))),
	};
}
