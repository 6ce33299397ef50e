import { type Classes, getClass } from "classbin";
import CoreCollection, {
	type CollectionOptions,
} from "../core/records/CoreCollection";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import type { Purchase } from "./Purchase";

interface GiftCardsOptions extends CollectionOptions {
	parent?: Purchase;
}

/** The gift cards that pay for a cart or an order. */
export default class CartGiftCards extends CoreCollection {
	parent: Purchase | undefined;

	constructor(models?: CoreModel[] | Attributes[], options?: GiftCardsOptions) {
		super(models, options);
		this.parent = options?.parent;
	}

	/** Until gift cards have their own class, they can be shown, and no more. */
	override get model() {
		const GiftCard = getClass("GiftCard" as keyof Classes) as unknown;
		return (GiftCard as typeof CoreModel | undefined) ?? CoreModel;
	}
}
