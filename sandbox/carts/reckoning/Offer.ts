import type { Texts } from "../../catalogue/languages";
import type { Goods } from "./Goods";

/** Takes something off a cart as soon as there is enough in it. */
export interface Offer {
	code: string;
	title: Texts;
	description?: Texts;
	/** Taken off the order as a whole, or else off the products that it's about. */
	isForOrder: boolean;
	covers(goods: Goods): boolean;
	leastPieces: number;
	percent: number;
}
