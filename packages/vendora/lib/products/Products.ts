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
 * Products of the live database, each of which is read by a request of its own. Raises "error"
 * (this list, failure) when the request fails that looks up a product by its size.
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

	/** A product that can't be read stays as it is, and the list succeeds all the same. */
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
