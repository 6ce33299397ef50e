import type { Texts } from "../../catalogue/languages";
import type { Goods } from "./Goods";

/** A discount for every cart with at least `leastPieces` of the goods that the offer covers. */
export interface Offer {
	code: string;
	title: Texts;
	description?: Texts;
	/** Whether the cart lists it as a discount on the whole order, or on some products. */
	isForOrder: boolean;
	covers(goods: Goods): boolean;
	leastPieces: number;
	percent: number;
}
