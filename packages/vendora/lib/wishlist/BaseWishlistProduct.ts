import { create } from "classbin";
import { Model } from "modelbase";
import { getAnalyticsCategory } from "../categories/analyticsCategory";
import { getCountryCode } from "../core/country/countries";
import { getLanguage } from "../core/country/languages";
import { l } from "../core/country/localizations";
import { readList } from "../core/records/readList";
import { readRecords } from "../core/records/readRecords";
import type Image from "../products/Image";
import type { ImageAttributes } from "../products/Image";
import type Images from "../products/Images";
import type Product from "../products/Product";
import type ProductPrice from "../products/ProductPrice";
import { placeInList } from "../products/placeInList";
import { getProductPlaceholderImage } from "../products/productCodes";
import type SizeVariant from "../products/SizeVariant";
import type { Texts, WishAttributes } from "./WishAttributes";

/**
 * A saved product. Its images, price and size are records of their own. They are made at first
 * use, because a wishlist can have hundreds of products, of which the customer sees a few.
 */
export default class BaseWishlistProduct extends Model<WishAttributes> {
	/** The whole product, which is read when the customer wants to choose a size. */
	product: Product | undefined;
	#images: Images | undefined;
	#price: ProductPrice | undefined;
	#sizeVariant: SizeVariant | undefined;

	override get idAttribute(): string {
		return "_code";
	}

	override initialize(): void {
		this.on("change:images", () => this.#images?.reset(this.#readImages()));
		this.on("change:price", () => this.#price?.set(this.get("price") ?? {}));
		this.on("change:sizeVariant", () => {
			this.#sizeVariant = undefined;
		});
		this.on("remove", this.releaseFirebase, this);
	}

	get images(): Images {
		this.#images ??= create("Images", this.#readImages());
		return this.#images;
	}

	/** The price at which the product was saved, until the price is read again. */
	get price(): ProductPrice | undefined {
		const { code: productCode, price } = this.attributes;
		if (!productCode) return undefined;
		const countryCode = getCountryCode() ?? env.ITALIAN_COUNTRY_CODE;
		const params = { countryCode, productCode };
		this.#price ??= create("ProductPrice", price, { params });
		return this.#price;
	}

	get sizeVariant(): SizeVariant {
		const size = this.get("sizeVariant");
		this.#sizeVariant ??= create("SizeVariant", size);
		return this.#sizeVariant;
	}

	/** Whether the customer has chosen a size. */
	get hasSizeVariant(): boolean {
		return Boolean(this.get("sku"));
	}

	/** Whether the product is sold online. */
	get isB2C(): boolean {
		return this.get("channel") === "b2c";
	}

	/** The code of the product, which is the same for all sizes. */
	getCode(): string | undefined {
		return this.get("code");
	}

	getCategory(): string | null {
		const [category] = readList<string | { code: string }>(
			this.get("categories"),
		);
		return (typeof category === "object" ? category.code : category) ?? null;
	}

	getTitle(): string {
		return this.getPropertyValueByLanguage("summary") ?? "";
	}

	isOnSale(): boolean {
		return Boolean(this.price?.get("salesPrice"));
	}

	isSpecialPrice(): boolean {
		return this.price?.get("isSpecialPrice") === true;
	}

	getProductImage(): Image {
		const [image] = this.images.getProduct(0);
		return image ?? getProductPlaceholderImage(String(this.id));
	}

	getPrice(): ProductPrice | null {
		return this.price ?? null;
	}

	/** Gives the text in another language when there is none in the given one. */
	getPropertyValueByLanguage(
		name: "summary" | "color" | "sizeVariant",
		language = getLanguage(),
	): string | null {
		if (name === "sizeVariant") return this.sizeVariant.getLocalSize();
		const texts: Texts = this.get(name) ?? {};
		return texts[language] || Object.values(texts).find(Boolean) || null;
	}

	/** Whether the product has a text to show, in any language. */
	hasTexts(): boolean {
		return Boolean(
			this.getPropertyValueByLanguage("summary") ||
				this.getPropertyValueByLanguage("color"),
		);
	}

	/** Stops following the live database. */
	releaseFirebase(): void {
		this.#price?.releaseFirebase();
		this.product?.releaseFirebase();
		this.product = undefined;
	}

	toAnalytics() {
		const { price } = this;
		return {
			code: this.getCode(),
			name: this.get("name"),
			category: getAnalyticsCategory(this.getCategory()),
			discountPercentage: price?.getDiscountPercentage(),
			price: price?.getSellingPrice(),
			currencyIso: price?.get("currencyIso"),
			index: placeInList(this),
		};
	}

	/** For example "Wrap dress, red, size 42". */
	override toString(): string {
		const size =
			this.hasSizeVariant && this.getPropertyValueByLanguage("sizeVariant");
		return [
			this.getPropertyValueByLanguage("summary"),
			this.getPropertyValueByLanguage("color")?.toLowerCase(),
			size && `${l("PRODUCTS->SIZE").toLowerCase()} ${size}`,
		]
			.filter(Boolean)
			.join(", ");
	}

	#readImages() {
		return readRecords<ImageAttributes>(this.get("images"));
	}
}
