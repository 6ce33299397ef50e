import { getCountryRecord } from "../core/country/countryRecord";
import type { Attributes } from "../core/records/CoreModel";
import HybrisProduct, {
	type ListProductAttributes,
} from "../products/HybrisProduct";
import { type Hit, toListProduct } from "./hits";

/** Which search found a product. */
export type SearchSource = "algolia" | "solr";

interface SearchProductAttributes extends ListProductAttributes {
	/** The index and the query that found it, for the reports of clicks and purchases. */
	algoliaIndexUsed?: string;
	algoliaQueryID?: string;
	/** Its place in the answer, from 1. */
	algoliaIndexByQueryID?: number;
}

/** A product that a search found. */
export default class SearchProduct extends HybrisProduct<SearchProductAttributes> {
	declare source: SearchSource;

	override onInit(): void {
		super.onInit();
		this.setSource();
	}

	/** Takes over the source of the list that the product is made for. */
	setSource(): this {
		const list = this.collection as { source?: SearchSource } | undefined;
		this.source ??= list?.source ?? "solr";
		return this;
	}

	override parse(answer: Attributes, options?: unknown): Attributes {
		this.setSource();
		const record =
			this.source === "algolia"
				? this.normalizeResponseAlgolia(answer)
				: answer;
		return super.parse(record, options);
	}

	normalizeResponseAlgolia(hit: Partial<Hit>): Attributes {
		return toListProduct(hit);
	}

	/** Whether it is the gift card, which has a page of its own. */
	isGiftCard(): boolean {
		const code = getCountryRecord()?.get("giftcard")?.colorVariantCode;
		return Boolean(code) && String(code) === String(this.id);
	}
}
