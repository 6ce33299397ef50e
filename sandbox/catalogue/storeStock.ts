import { createRandom } from "../garments/cloth/random";
import { findSize } from "./products";

interface StoreStock {
	/** Pieces in the shop, where customers find them by themselves. */
	floor: number;
	/** Pieces in the stock room, which the staff bring on request. */
	stockroom: number;
}

/** The number of different stocks. Stores of the same kind have the same stock. */
export const STOCK_KINDS = 5;

export function stockKindOf(storeId: string): number {
	return Number(storeId) % STOCK_KINDS;
}

/** Invents how many pieces of a size the stores of one kind have. It is the same at every start. */
export function storeStockOf(kind: number, sku: string): StoreStock {
	const { article, colorName } = findSize(sku)?.product ?? {};
	const isGone = !colorName || article?.soldOut?.includes(colorName);
	if (isGone) return { floor: 0, stockroom: 0 };
	const random = createRandom(`${kind}-${sku}`);
	return {
		floor: Math.max(0, Math.round(random(-2, 3))),
		stockroom: Math.max(0, Math.round(random(-3, 4))),
	};
}
