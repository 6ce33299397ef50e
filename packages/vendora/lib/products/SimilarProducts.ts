/*
 * Loads the products that resemble one product, whose code forms part of the request address.
 * Answers pass through readProducts, which drops entries without a code. The picture getters join
 * the images of all loaded products into one flat list, in list order.
 */
import { isIdFriendly } from "../core/helpers/isIdFriendly";
import CoreCollection, {
	type FetchOptions,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import { path } from "../core/requests/path";
import type Image from "./Image";
import { readProducts } from "./readProducts";
import SimilarProduct from "./SimilarProduct";

/** Products that are similar to another one. */
export default class SimilarProducts extends CoreCollection<SimilarProduct> {
	productCode: string | number;

	constructor(
		products: SimilarProduct[] | Attributes[] | undefined,
		options: { code: string | number },
	) {
		if (!isIdFriendly(options?.code))
			throw new Error("SimilarProducts richiede un product code");
		super(products, options);
		this.productCode = options.code;
	}

	override get model() {
		return SimilarProduct;
	}

	override url(): string {
		return `${this.composeBaseURL()}${path`/products/${this.productCode}/similar`}`;
	}

	/**
	 * The return value of the base method is discarded; an answer without products goes on as
	 * undefined.
	 */
	override parse(answer: { products?: Attributes[] } | undefined) {
		super.parse(answer);
		return readProducts(answer?.products);
	}

	/** Makes this the list for another product. */
	setProductCode(
		code: string | number | undefined,
		{ fetch = true, ...options }: FetchOptions & { fetch?: boolean } = {},
	): this {
		if (!code) return this;
		// The old products go before the code changes, and the fetch comes last because url()
		// reads productCode.
		this.reset([], { silent: true });
		this.productCode = code;
		if (fetch) this.fetch(options);
		return this;
	}

	getZoomImages(): Image[] {
		return this.models.flatMap((product) => product.getZoomImages());
	}

	getThumbnails(): Image[] {
		return this.models.flatMap((product) => product.getThumbnails());
	}
}
