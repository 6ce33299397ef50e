import type { Backbone } from "modelbase";
import { FirebaseModel } from "tidewire";
import { path } from "../core/requests/path";

interface StockAttributes {
	sku?: string;
	stockLevel?: number;
	stockLevelStatus?: "inStock" | "outOfStock";
}

interface StockParams {
	warehouseId: string;
	/** "ecommerce" for the online shop. */
	storeId: string;
	sku: string;
}

interface StockOptions {
	params: StockParams;
	/** Whether the record follows the live database after it was read. */
	bind?: boolean;
}

/** The number of pieces of one size, online or in a store. */
export default class ProductStock extends FirebaseModel<
	StockAttributes,
	StockParams
> {
	staysBound: boolean;

	constructor(attributes: StockAttributes | undefined, options: StockOptions) {
		super(attributes, options);
		this.staysBound = options.bind ?? true;
	}

	override url(): string {
		const { warehouseId, storeId, sku } = this.params;
		return path`/stocks/${warehouseId}/${storeId}/${sku}`;
	}

	override fetch(options?: Backbone.ModelFetchOptions): JQueryXHR {
		return super.fetch({ bind: this.staysBound, ...options });
	}

	isInStock(): boolean {
		return Number(this.get("stockLevel")) > 0;
	}
}
