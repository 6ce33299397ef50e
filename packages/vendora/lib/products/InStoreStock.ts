import { getStoreId } from "../core/position/currentStore";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { storeStocksUrl } from "./storeStocksUrl";

type Place = "floor" | "stockroom";

interface InStoreStockAttributes {
	sku: string;
	values?: { place: Place; stockLevel: number }[];
}

/** The stock of one size in the store where the customer is. */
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

	/** The answer to a request for one size is a list with one record. */
	override parse(answer: Attributes): Attributes {
		return { values: [], ...(answer.stocks?.[0] ?? answer) };
	}

	/** Makes this the stock of another store. */
	setStoreId(storeId: string): this {
		this.storeId = storeId;
		return this;
	}

	isInStock(): boolean {
		return this.isInStore() || this.isInWarehouse();
	}

	/** Whether the size is on display. */
	isInStore(): boolean {
		return this.#has("floor");
	}

	/** Whether the size is in the stockroom, from where the staff bring it. */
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
