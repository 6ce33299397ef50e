import { getAnalyticsCategory } from "../categories/analyticsCategory";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import type Image from "./Image";
import Images from "./Images";
import Price from "./Price";
import { placeInList } from "./placeInList";
import { getProductPlaceholderImage } from "./productCodes";
import { addSwatches } from "./swatches";

/** A product in a list of the shop, with its texts in the customer's language. */
export interface ListProductAttributes {
	code?: string;
	name?: string;
	summary?: string;
	color?: string;
	categories?: { code: string }[];
	/** The path of its page on the web site. */
	url?: string;
	seasonCode?: string;
	season?: string;
	/** The discount in the sales, in per cent. */
	salePercentageValue?: string;
	isSpecialPrice?: boolean;
	isLookBook?: boolean;
	bestSeller?: boolean;
	isNewArrival?: boolean;
}

/**
 * The back end and the search use different names for the same flag. The first name that has a
 * value counts.
 */
const FLAGS = {
	isNewArrival: ["isNewArrival", "newArrival"],
	isLookBook: ["isLookBook", "lookBook"],
	isSpecialPrice: ["isSpecialPrice", "specialPrice"],
	inSales: ["isInSales", "inSales"],
	bestSeller: ["bestseller", "bestSeller"],
};

/** A product of a list. The commerce back end writes it in another form than the live database. */
export default class HybrisProduct<
	T extends ListProductAttributes = ListProductAttributes,
> extends CoreModel<T> {
	declare price: Price;
	declare images: Images;

	override get idAttribute(): string {
		return "code";
	}

	override onInit(): void {
		this.price ??= new Price();
		this.images ??= new Images();
	}

	/** Puts the new values into the same price and images, so that views can go on listening to them. */
	override parse(answer: Attributes, options?: unknown): Attributes {
		const { images, variantsSwatches, price, ...record } = super.parse(
			answer,
			options,
		);
		for (const [flag, names] of Object.entries(FLAGS)) {
			const known = names.find((name) => record[name] !== undefined);
			if (known) record[flag] = record[known];
		}
		this.price.read(record);
		this.images.reset(this.images.parse(addSwatches(images, variantsSwatches)));
		return record;
	}

	getTitle(): string {
		return this.get("summary") || this.get("name") || "";
	}

	getCategoryCode(): string | null {
		const [category] = readRecords<{ code: string }>(this.get("categories"));
		return category?.code ?? null;
	}

	getProductImage(): Image {
		return this.images.getProduct()[0] ?? this.getPlaceholderImage();
	}

	getPlaceholderImage(): Image {
		return getProductPlaceholderImage(this.get("code"));
	}

	isOnSale(): boolean {
		return Boolean(this.get("salePercentageValue"));
	}

	isSpecialPrice(): boolean {
		return this.get("isSpecialPrice") === true;
	}

	isLookbook(): boolean {
		return Boolean(this.get("isLookBook"));
	}

	isBestSeller(): boolean {
		return Boolean(this.get("bestSeller"));
	}

	isNewArrival(): boolean {
		return Boolean(this.get("isNewArrival"));
	}

	override toString(): string {
		return [this.get("summary"), this.get("color")].filter(Boolean).join(", ");
	}

	toAnalytics() {
		return {
			code: this.get("code"),
			name: this.get("name"),
			category: getAnalyticsCategory(this.getCategoryCode()),
			discountPercentage: this.price.getDiscountPercentage(),
			price: this.price.getSellingPrice(),
			currencyIso: this.price.get("currencyIso"),
			index: placeInList(this),
			seasonCode: this.get("seasonCode") || this.get("season"),
		};
	}
}
