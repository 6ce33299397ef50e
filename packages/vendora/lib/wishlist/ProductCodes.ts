import type { Collection } from "modelbase";
import type BaseWishlistProduct from "./BaseWishlistProduct";

/** The codes of the products in a list, in any size. They are kept because every card on the screen asks for them. */
export default class ProductCodes {
	readonly #list: Collection<BaseWishlistProduct>;
	#codes: Set<string | undefined> | undefined;

	constructor(list: Collection<BaseWishlistProduct>) {
		this.#list = list;
		list.on("add remove reset", () => {
			this.#codes = undefined;
		});
	}

	has(code: string): boolean {
		return this.#read().has(code);
	}

	/** Adds a product that was saved, but hasn't come into the list yet. */
	add(code: string | undefined): void {
		this.#read().add(code);
	}

	#read(): Set<string | undefined> {
		this.#codes ??= new Set(this.#list.models.map((wish) => wish.getCode()));
		return this.#codes;
	}
}
