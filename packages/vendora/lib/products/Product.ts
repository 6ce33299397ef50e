import context from "ambientbox";
import type { Backbone } from "modelbase";
import { type FirebaseClient, FirebaseModel, readValue } from "tidewire";
import { getAnalyticsCategory } from "../categories/analyticsCategory";
import { getCountryCode } from "../core/country/countries";
import { getRegionCode } from "../core/country/countryRecord";
import { getLanguage } from "../core/country/languages";
import { l } from "../core/country/localizations";
import { type Optional, readOptional } from "../core/helpers/readOptional";
import { ECOMMERCE, isInStore } from "../core/position/currentStore";
import { fetchRecord, fetchRecords } from "../core/records/fetchRecords";
import { readRecords } from "../core/records/readRecords";
import { CatchUp } from "../core/requests/CatchUp";
import { isUnclear } from "../core/requests/failures";
import { path } from "../core/requests/path";
import { type ColorsOptions, findAvailableColors } from "./availableColors";
import ColorVariants from "./ColorVariants";
import type Image from "./Image";
import Images from "./Images";
import type InStoreStock from "./InStoreStock";
import InStoreStocks from "./InStoreStocks";
import type { ProductAttributes, TextField } from "./ProductAttributes";
import ProductPrice from "./ProductPrice";
import type ProductStock from "./ProductStock";
import { placeInList } from "./placeInList";
import { getProductPlaceholderImage, isAccessory } from "./productCodes";
import {
	fetchStocks,
	initStocks,
	nameStock,
	READ_LIMIT,
	readStocks,
	type StocksOptions,
} from "./productStocks";
import type SizeVariant from "./SizeVariant";
import type { SizeVariantAttributes } from "./SizeVariant";
import SizeVariants from "./SizeVariants";
import { toShareRecord } from "./toShareRecord";

interface ProductParams {
	/** The name of the country's catalogue in the live database. */
	regionCode: string;
}

interface ProductOptions extends Backbone.ModelConstructorOptions {
	firebase?: FirebaseClient;
	params?: ProductParams;
}

interface SkuOptions {
	firebase?: FirebaseClient;
	/** Whether to read the product, too, as soon as its code is known. */
	fetch?: boolean;
}

/** The sizes in an answer. The product keeps them in a list of their own, not as an attribute. */
interface Sized {
	sizeVariants?: SizeVariantAttributes[];
}

type Done = (error?: unknown) => void;
type StocksDone = Parameters<typeof readStocks>[2];
type ColorsDone = Parameters<typeof findAvailableColors>[2];
type SkuDone = (error: Error | null, product?: Product, code?: string) => void;

/** The attributes that a product can have before it is read. */
const EARLY_ATTRIBUTES = new Set([
	...["code", "sku", "seasonCode", "algoliaIndexUsed", "algoliaQueryID"],
]);

/** Stands for the code of the article until it is known. */
const NO_ARTICLE = "fake";
const FOOD = 500;

/**
 * One colour of an article, from the live database. When the record becomes another product,
 * its price, images, colours and sizes stay the same objects, with new content. Raises
 * "stock:init", "stock:change" and "stock:fetch" for the stock of its sizes.
 */
export default class Product extends FirebaseModel<
	ProductAttributes,
	ProductParams
> {
	static readonly STOCK_STORE = "store";
	static readonly STOCK_ECOMMERCE = "ecommerce";
	static readonly CHANNEL_B2C = "b2c";

	declare images: Images;
	declare colorVariants: ColorVariants;
	declare sizeVariants: SizeVariants;
	/** Undefined until the code is known. */
	declare price: ProductPrice | undefined;
	/** The stock of the store where the customer is. Undefined until the sizes are known. */
	declare inStoreStocks: InStoreStocks | undefined;
	/** Whether `fetchStocks` has ended, successfully or not. */
	isStockRead = false;
	/** Reads the stock of the store again when the request got lost. */
	readonly #catchUp = new CatchUp(() => this.fetchStoreStocks());

	constructor(attributes?: ProductAttributes, options?: ProductOptions) {
		super(attributes, options);
	}

	/** Gives a product at once. It gets its code when the size has been looked up. */
	static createFromSKU(
		sku: string,
		...args: Optional<SkuOptions, SkuDone>
	): Product {
		const [{ firebase, fetch = true } = {}, done] = readOptional(args);
		const product = new Product({ sku }, { firebase });
		const fail = (cause: unknown) =>
			done(new Error(l("PRODUCTS->CANNOT_FETCH_PRODUCT"), { cause }));
		const onCode = (failure: unknown, value?: unknown) => {
			if (failure) {
				fail(failure);
				return;
			}
			if (!value) {
				done(new Error(l("PRODUCT->SKU_NOT_FOUND")));
				return;
			}
			const code = String(value);
			product.setProductCode(code);
			if (!fetch) done(null, undefined, code);
			else
				fetchRecord(product, {}, (failure) =>
					failure ? fail(failure) : done(null, product, code),
				);
		};
		readValue(path`/skuMappings/${sku}`, onCode, firebase);
		return product;
	}

	override preinitialize(
		attributes?: ProductAttributes,
		options: ProductOptions = {},
	): void {
		const params = { regionCode: getRegionCode(), ...options.params };
		if (!params.regionCode)
			throw new Error("Cannot initialize a product without the regionCode");
		super.preinitialize(attributes, { ...options, params });
		this.createSubCollections();
	}

	override initialize(): void {
		this.initColorVariants();
		this.initPrice(undefined, { fetch: false });
	}

	override get idAttribute(): string {
		return "code";
	}

	/** Without a code, the address would be that of the whole catalogue. */
	override url(): string {
		const code = this.get("code");
		if (!code) throw new Error("A product without a code has no address");
		return path`/products/${this.params.regionCode}/${code}`;
	}

	/** Does nothing when the product has a code already. */
	setProductCode(code?: string): this {
		if (this.get("code") || !code) return this;
		this.set({ code });
		return this.initPrice(code, { fetch: false });
	}

	createSubCollections(): this {
		this.images ??= new Images();
		this.sizeVariants ??= new SizeVariants();
		return this;
	}

	/**
	 * Reads the price, too, and asks for it first, so that it is there when the product comes.
	 * Unless `bind` is false, the product then follows the store and the sales.
	 */
	override fetch(options: Backbone.ModelFetchOptions = {}): JQueryXHR {
		if (options.bind !== false) this.once("request", () => this.initPrice());
		const request = super.fetch(options);
		if (options.bind === false) return request;
		const { pubsub } = context;
		this.listenTo(pubsub, "in:locator out:locator", this.onStoreChange);
		this.listenTo(pubsub, "change:sales", this.onSalesChange);
		return request;
	}

	/** Fills images, colours, sizes, stocks and price. An answer without a product empties them. */
	override parse(
		value: (ProductAttributes & Sized) | null,
		{ bind = true }: { bind?: boolean } = {},
	): ProductAttributes {
		const { sizeVariants, ...record } = value ?? {};
		this.createSubCollections();
		this.images.reset(this.images.parse(record.images));
		this.initColorVariants(record.parentCode);
		this.clearStocks();
		this.initSizeVariants(sizeVariants);
		this.initEcommerceStocks();
		this.initInStoreStocks();
		this.initPrice(record.code, { fetch: bind });
		return record;
	}

	/** Whether the product has been read. */
	isKnown(): boolean {
		return Object.entries(this.attributes).some(
			([name, value]) => value !== undefined && !EARLY_ATTRIBUTES.has(name),
		);
	}

	/** The first picture of the gallery, else any picture of the product. */
	getProductImage(): Image {
		const { images } = this;
		const [image] = [...images.getProduct(0), ...images.getProduct()];
		return image ?? this.getPlaceholderImage();
	}

	getPlaceholderImage(): Image {
		return getProductPlaceholderImage(this.get("code"));
	}

	isAccessory(): boolean {
		return isAccessory(this.get("code"));
	}

	isFood(): boolean | null {
		const categories = this.#readCategories();
		if (categories.length === 0) return null;
		return categories.some(({ code }) => Number(code) === FOOD);
	}

	getCategoryCode(): string | null {
		return this.#readCategories()[0]?.code ?? null;
	}

	/** The address of the product on the web site of the customer's country. */
	getUrl(): string {
		const url = new URL(env.WEB_SITE_URL);
		const country = getCountryCode();
		if (country?.length === 2)
			url.hostname = url.hostname.replace(/^www\./, `${country}.`);
		url.pathname = this.get("url") ?? "";
		return url.href;
	}

	/** Whether the product is sold online. */
	isB2C(): boolean {
		return this.get("channel") === Product.CHANNEL_B2C;
	}

	initEcommerceStocks(sizes?: SizeVariant[]): this {
		return this.initStocksWithStoreId(ECOMMERCE, sizes);
	}

	initInStoreStocks(sizes = this.sizeVariants.models): this {
		if (sizes.length === 0) return this;
		if (this.inStoreStocks) this.stopListening(this.inStoreStocks);
		const products = sizes.map(({ id }) => String(id));
		this.inStoreStocks = new InStoreStocks([], { products });
		this.listenTo(this.inStoreStocks, "sync", () =>
			this.trigger("stock:change", this.inStoreStocks),
		);
		return this;
	}

	initStocksWithStoreId(
		storeId: string,
		sizes = this.sizeVariants.models,
	): this {
		if (sizes.length === 0) return this;
		initStocks(
			this,
			storeId,
			sizes.map(({ id }) => id),
		);
		return this.trigger("stock:init", this);
	}

	/** Removes the stocks of the online shop, of the store, or by default of both. */
	clearStocks(kind?: string): void {
		if (kind !== Product.STOCK_STORE)
			for (const { id } of this.sizeVariants.models) {
				const name = nameStock(ECOMMERCE, id);
				this.childModels[name]?.releaseFirebase?.();
				this.removeChildModel(name);
			}
		if (kind !== Product.STOCK_ECOMMERCE) this.inStoreStocks?.reset();
	}

	fetchEcommerceStocks(done?: Done): this {
		return this.fetchStocksWithStoreId(ECOMMERCE, done);
	}

	fetchStoreStocks(done: Done = () => {}): this {
		const { inStoreStocks } = this;
		if (!inStoreStocks) {
			done();
			return this;
		}
		fetchRecord(inStoreStocks, {}, (failure) => {
			const isWanted = inStoreStocks === this.inStoreStocks;
			if (isWanted && failure && isUnclear(failure)) this.#catchUp.begin();
			else if (isWanted) this.#catchUp.end();
			done(failure);
		});
		return this;
	}

	/**
	 * Reads the stock of every size: with the id `ECOMMERCE` that of the online shop, otherwise
	 * that of the store.
	 */
	fetchStocksWithStoreId(...args: Optional<string, Done>): this {
		const [storeId, done] = readOptional(args);
		const stocks = this.sizeVariants.models.flatMap(({ id }) => {
			const isOnline = storeId === ECOMMERCE;
			const stock = isOnline
				? this.getEcommerceStockFromSKU(id)
				: this.getStoreStockFromSKU(id);
			return stock ?? [];
		});
		fetchRecords(stocks, READ_LIMIT, done);
		return this;
	}

	/** Reads the stock of the online shop and, when the customer is in a store, that of the store. */
	fetchStocks(done: Done = () => {}): this {
		fetchStocks(this, done);
		return this;
	}

	/** Changes the store whose stock the product has. */
	setStoreId(storeId: string): this {
		if (this.sizeVariants.length === 0) return this;
		for (const stock of this.inStoreStocks?.models ?? [])
			stock.setStoreId(storeId);
		return this.trigger("stock:change", this);
	}

	getEcommerceStockFromSKU(sku: string | number): ProductStock | undefined {
		return this.getStockFromSKUWithStockType(sku, Product.STOCK_ECOMMERCE);
	}

	getStoreStockFromSKU(sku: string | number): InStoreStock | undefined {
		return this.inStoreStocks?.get(sku);
	}

	getStockFromSKUWithStockType(
		sku: string | number,
		kind: string,
	): ProductStock | undefined {
		if (kind !== Product.STOCK_ECOMMERCE)
			throw new Error(`Invalid stock type: ${kind}`);
		return this.getChildModel(nameStock(ECOMMERCE, sku));
	}

	/** The stock that counts where the customer is: that of the store or of the online shop. */
	getLocatorStockFromSKU(
		sku: string | number,
	): ProductStock | InStoreStock | undefined {
		return isInStore()
			? this.getStoreStockFromSKU(sku)
			: this.getEcommerceStockFromSKU(sku);
	}

	/**
	 * Reads the stock of these sizes where the customer is. The stock that the product itself keeps
	 * doesn't change.
	 */
	getSizeVariantsStocks(...args: Optional<StocksOptions, StocksDone>): void {
		const [options = {}, done] = readOptional(args);
		readStocks(this, options, done);
	}

	/** Runs when the customer enters or leaves a store. */
	onStoreChange(): void {
		this.#catchUp.end();
		if (this.sizeVariants.length === 0) return;
		this.initInStoreStocks();
		if (isInStore()) this.fetchStoreStocks();
		this.trigger("stock:change", this);
	}

	/** Runs when the sales begin or end, and another price counts. */
	onSalesChange(): void {
		this.price?.trigger("change", this.price);
		this.trigger("change", this);
	}

	/**
	 * Creates the list of colours, or makes it the list of another article. The pages that show the
	 * colours read them.
	 */
	initColorVariants(parentCode = this.get("parentCode") ?? NO_ARTICLE): this {
		if (this.colorVariants) {
			this.colorVariants.setParentCode(parentCode);
			return this;
		}
		this.colorVariants = new ColorVariants([], { params: { parentCode } });
		return this.addChildCollection("colorVariants", this.colorVariants);
	}

	getColorVariants(): ColorVariants {
		return this.colorVariants;
	}

	/** Gives the products of the colours that are in stock where the customer is. */
	getAvailableColorVariants(
		...args: Optional<ColorsOptions, ColorsDone>
	): void {
		const [options = {}, done] = readOptional(args);
		findAvailableColors(this, options, done);
	}

	initSizeVariants(sizes?: unknown): this {
		const records = readRecords<SizeVariantAttributes>(sizes);
		this.sizeVariants.reset(records.filter(({ sku }) => sku));
		return this;
	}

	getSizeVariants(): SizeVariants {
		return this.sizeVariants;
	}

	getSizeVariant(sku?: string | null): SizeVariant | null {
		return this.sizeVariants.get(sku ?? "") ?? null;
	}

	getSizeVariantByLocalSize(label: string): SizeVariant | undefined {
		return this.sizeVariants.getSizeVariantByLocalSize(label);
	}

	/** The share of the sizes in stock, for example "67%". */
	getAvailableSizeVariantsPercentage(): string {
		const sizes = this.sizeVariants.models;
		const available = sizes.filter(({ id }) =>
			this.getLocatorStockFromSKU(id)?.isInStock(),
		);
		const share = available.length / (sizes.length || 1);
		return `${Math.round(100 * share)}%`;
	}

	/**
	 * Creates the price, or makes it the price of another product. Unless `fetch` is false, it
	 * follows the live database.
	 */
	initPrice(
		productCode = this.get("code"),
		{ fetch = true }: { fetch?: boolean } = {},
	): this {
		if (!productCode) return this;
		if (!this.price) {
			const params = {
				countryCode: getCountryCode() ?? env.ITALIAN_COUNTRY_CODE,
				productCode,
			};
			this.price = new ProductPrice(undefined, { params });
			this.addChildModel("price", this.price);
		} else if (this.price.params.productCode !== productCode)
			this.price.setProductCode(productCode, { fetch: false });
		if (fetch && !this.price.isFollowed()) this.price.fetch();
		return this;
	}

	hasSpecialPrice(): unknown {
		return this.get("specialPrice");
	}

	isOnSale(): boolean {
		const ofPrice = this.price?.get("salePercentageValue");
		return Boolean(ofPrice || this.get("salePercentageValue"));
	}

	isSpecialPrice(): boolean {
		const isSpecial = this.get("isSpecialPrice");
		return Boolean(isSpecial ?? this.price?.get("isSpecialPrice"));
	}

	isLookbook(): boolean {
		return Boolean(this.get("isLookBook"));
	}

	isBestSeller(): boolean {
		return Boolean(this.get("bestSeller"));
	}

	isNewArrival(): boolean {
		return Boolean(this.get("isNewArrival") ?? this.get("newArrival"));
	}

	/** Ends everything that the product follows. */
	override releaseFirebase(): void {
		this.stopListening();
		this.#catchUp.end();
		this.inStoreStocks = undefined;
		super.releaseFirebase();
	}

	toAnalytics({ quantity = 1 }: { quantity?: number } = {}) {
		return {
			code: this.get("code"),
			name: this.get("name"),
			category: getAnalyticsCategory(this.getCategoryCode()),
			availableVariantsPercentage: this.getAvailableSizeVariantsPercentage(),
			discountPercentage: this.price?.getDiscountPercentage(),
			price: this.price?.getSellingPrice(),
			currencyIso: this.price?.get("currencyIso"),
			quantity,
			index: placeInList(this),
			seasonCode: this.get("seasonCode") || this.get("season"),
		};
	}

	/** The path on the web site without its last character, which is a slash. */
	toAnalyticsUrl(): string | undefined {
		return this.get("url")?.slice(0, -1);
	}

	override toJSON(options?: unknown) {
		return { ...super.toJSON(options), price: this.price?.toJSON() };
	}

	/** The texts, picture and address for another app when the customer shares the product. */
	toShare() {
		return toShareRecord(this);
	}

	/** The text of a field in one language. Gives null for an empty text, too. */
	translate(
		field: TextField,
		{ language = getLanguage() }: { language?: string } = {},
	): string | null {
		return this.get(field)?.[language] || null;
	}

	/** The value of a field for one country. */
	localize(
		field: TextField,
		{ country = getCountryCode() ?? "" }: { country?: string } = {},
	): string | null {
		return this.get(field)?.[country] ?? null;
	}

	/** For example "Wrap dress, red, size 42". */
	override toString(): string {
		const size = this.getSizeVariant(this.get("sku"))?.getLocalSize();
		return [
			this.translate("summary") ?? this.get("name"),
			this.translate("color")?.toLowerCase(),
			size && `${l("PRODUCTS->SIZE").toLowerCase()} ${size}`,
		]
			.filter(Boolean)
			.join(", ");
	}

	#readCategories(): { code: string }[] {
		return readRecords(this.get("categories"));
	}
}
