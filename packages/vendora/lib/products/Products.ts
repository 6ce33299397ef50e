import type { Backbone } from "modelbase";
import CoreCollection, {
	type FetchOptions,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import { fetchRecords } from "../core/records/fetchRecords";
import Product from "./Product";

interface ProductsFetchOptions extends FetchOptions {
	/** The number of products that are read at the same time. */
	limitOperation?: number;
}

/**
 * Products of the live database, each of which is read by a request of its own. To find a
 * product by its size, the list sends another request. If that fails, it raises "error" (this
 * list, failure).
 */
export default class Products extends CoreCollection<Product> {
	override get model() {
		return Product;
	}

	/** Makes products from codes. For the code of a size it looks up the product, and reads it. */
	override add(items: Attributes[], options?: Backbone.AddOptions): Product[];
	override add(item?: Attributes, options?: Backbone.AddOptions): Product;
	override add(
		items: Attributes | Attributes[] = [],
		options?: Backbone.AddOptions,
	): Product | Product[] {
		const fail = (failure: Error) => this.trigger("error", this, failure);
		const products = [items].flat().flatMap((item) => toProduct(item, fail));
		return super.add(products, options);
	}

	/** When a product can't be read, it stays as it is, and `fetch` still succeeds. */
	override fetch({
		limitOperation = 4,
		...options
	}: ProductsFetchOptions = {}): JQueryXHR {
		const products = this.models.filter((product) => product.get("code"));
		fetchRecords(products, limitOperation, () => {
			this.trigger("sync", this, undefined, options);
			options.success?.call(options.context, this, undefined, options);
		});
		return this as never;
	}

	/** Stops following the products. */
	releaseFirebase(): void {
		for (const product of this.models) product.releaseFirebase();
	}
}

function toProduct(
	item: Attributes,
	fail: (failure: Error) => void,
): Product | [] {
	if (item instanceof Product) return item;
	if (item.sku)
		return Product.createFromSKU(item.sku, (error) => {
			// An error without a cause means that there is no such size.
			if (error?.cause) fail(error);
		});
	return item.code ? new Product({ code: item.code }) : [];
}
