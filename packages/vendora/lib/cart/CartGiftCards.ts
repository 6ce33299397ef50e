/*
 * Holds gift cards together with the cart or order they belong to.
 */
import { requireClass } from "classbin";
import CoreCollection, {
	type CollectionOptions,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import type GiftCard from "../giftCards/GiftCard";
import type { Purchase } from "./Purchase";

interface GiftCardsOptions extends CollectionOptions {
	parent?: Purchase;
}

/** The gift cards that pay for a cart or an order. */
export default class CartGiftCards extends CoreCollection<GiftCard> {
	parent: Purchase | undefined;

	constructor(models?: GiftCard[] | Attributes[], options?: GiftCardsOptions) {
		super(models, options);
		this.parent = options?.parent;
	}

	/**
	 * The class is looked up by name at each access, and `GiftCard` is imported only as a type, so
	 * this module doesn't load it.
	 */
	override get model() {
		return requireClass("GiftCard");
	}
}
