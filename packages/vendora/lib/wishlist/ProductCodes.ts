import type { Collection } from "modelbase";
import type BaseWishlistProduct from "./BaseWishlistProduct";

/** Which products a list holds, in whatever size: every card on the screen asks. */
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

	/** For a product that is saved already, and on its way into the list. */
	add(code: string | undefined): void {
		this.#read().add(code);
	}

	#read(): Set<string | undefined> {
		this.#codes ??= new Set(this.#list.models.map((wish) => wish.getCode()));
		return this.#codes;
	}
}
