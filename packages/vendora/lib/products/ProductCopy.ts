import { Model } from "modelbase";
import type Image from "./Image";
import type Product from "./Product";
import type { ProductAttributes } from "./ProductAttributes";

/**
 * A copy of a product, for the toast and the analysts. They get it when the shop has answered,
 * and by then the page may have turned the product itself into another colour.
 */
export default class ProductCopy extends Model<ProductAttributes> {
	readonly #image: Image;
	readonly #report: ReturnType<Product["toAnalytics"]>;
	readonly #text: string;

	constructor(product: Product) {
		super({ ...product.attributes });
		this.#image = product.getProductImage();
		this.#report = product.toAnalytics();
		this.#text = String(product);
	}

	getProductImage(): Image {
		return this.#image;
	}

	toAnalytics() {
		return this.#report;
	}

	override toString(): string {
		return this.#text;
	}
}
