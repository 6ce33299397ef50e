import { type Collection, Model } from "modelbase";
import { getStoreId } from "../core/position/currentStore";
import CoreCollection, {
	type CollectionOptions,
	type FetchOptions,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import InStoreStock from "./InStoreStock";
import { storeStocksUrl } from "./storeStocksUrl";

/** Sizes, as SKUs or as records. Records without a size are left out. */
type Sized = readonly (string | Model)[] | Collection;

interface InStoreFetchOptions extends FetchOptions {
	products?: Sized;
}

/** The stock of some sizes in the store where the customer is. */
export default class InStoreStocks extends CoreCollection<InStoreStock> {
	/** The sizes to read when `fetch` gets none. */
	products: Sized;

	constructor(
		stocks?: InStoreStock[] | Attributes[],
		options: CollectionOptions & { products?: Sized } = {},
	) {
		super(stocks, options);
		this.products = options.products ?? [];
	}

	override get model() {
		return InStoreStock;
	}

	override url(): string {
		return storeStocksUrl(getStoreId());
	}

	/**
	 * When there is no size to read, it sends no request, calls `success` at once, and leaves the
	 * list as it is.
	 */
	override fetch({
		products = this.products,
		...options
	}: InStoreFetchOptions = {}): JQueryXHR {
		const sku = toSkus(products);
		if (sku.length > 0)
			return super.fetch({ ...options, data: { sku }, traditional: true });
		options.success?.call(options.context, this, undefined, options);
		return undefined as never;
	}

	/** An answer without a list means that the store has none of the sizes. */
	override parse(answer: { stocks?: Attributes[] } | undefined): unknown {
		super.parse(answer);
		return readRecords<Attributes>(answer?.stocks ?? answer).filter(
			({ values }) => readRecords(values).length > 0,
		);
	}

	/** Counts the items that the store has in stock. */
	count(items: readonly Model[] | Collection): number {
		return toList(items).filter(({ id }) => this.get(id)?.isInStock()).length;
	}
}

function toSkus(products: Sized): (string | number)[] {
	return toList<string | Model>(products).flatMap((product) => {
		if (!(product instanceof Model)) return product;
		return product.get("sku") ? product.id : [];
	});
}

function toList<Item>(items: readonly Item[] | Collection): readonly Item[] {
	return "models" in items ? (items.models as Item[]) : items;
}
