import { getStoreId } from "../core/position/currentStore";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { storeStocksUrl } from "./storeStocksUrl";

type Place = "floor" | "stockroom";

interface InStoreStockAttributes {
	sku: string;
	values?: { place: Place; stockLevel: number }[];
}

/** What the store in which the customer stands has of one size. */
export default class InStoreStock extends CoreModel<InStoreStockAttributes> {
	storeId: string | undefined;

	override get idAttribute(): string {
		return "sku";
	}

	override url(): string {
		return storeStocksUrl(this.storeId ?? getStoreId());
	}

	override params() {
		return { sku: this.id };
	}

	/** By itself it comes as the only one of a list. */
	override parse(answer: Attributes): Attributes {
		return { values: [], ...(answer.stocks?.[0] ?? answer) };
	}

	/** Asks about another store from now on. */
	setStoreId(storeId: string): this {
		this.storeId = storeId;
		return this;
	}

	isInStock(): boolean {
		return this.isInStore() || this.isInWarehouse();
	}

	/** On display, where customers find it by themselves. */
	isInStore(): boolean {
		return this.#has("floor");
	}

	/** Behind the door, from where the staff bring it. */
	isInWarehouse(): boolean {
		return this.#has("stockroom");
	}

	#has(wanted: Place): boolean {
		const values = this.get("values") ?? [];
		return values.some(
			({ place, stockLevel }) => place === wanted && stockLevel > 0,
		);
	}
}
