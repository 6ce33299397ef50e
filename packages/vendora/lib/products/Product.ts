import context from "ambientbox";
import type { Backbone } from "modelbase";
import { type FirebaseClient, FirebaseModel, readValue } from "tidewire";
import { getAnalyticsCategory } from "../categories/analyticsCategory";
import { getCountryCode } from "../core/country/countries";
import { getRegionCode } from "../core/country/countryRecord";
import { getLanguage } from "../core/country/languages";
import { l } from "../core/country/localizations";
import { ECOMMERCE, isInStore } from "../core/position/currentStore";
import { fetchRecord, fetchRecords } from "../core/records/fetchRecords";
import { readRecords } from "../core/records/readRecords";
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
	/** Under which the live database keeps the country's catalogue. */
	regionCode: string;
}

interface ProductOptions extends Backbone.ModelConstructorOptions {
	firebase?: FirebaseClient;
	params?: ProductParams;
}

interface SkuOptions {
	firebase?: FirebaseClient;
	/** Whether to read the product as soon as its code is known. */
	fetch?: boolean;
}

/** Sizes are no attribute: they have a list of their own. */
interface Sized {
	sizeVariants?: SizeVariantAttributes[];
}

type Done = (error?: unknown) => void;
type StocksDone = Parameters<typeof readStocks>[2];
type ColorsDone = Parameters<typeof findAvailableColors>[2];
type SkuDone = (error: Error | null, product?: Product, code?: string) => void;

/** What is known of a product before it is read. */
const FINDS = new Set([
	...["code", "sku", "seasonCode", "algoliaIndexUsed", "algoliaQueryID"],
]);

/** Stands for an article as long as nobody knows which. */
const NO_ARTICLE = "fake";
const FOOD = 500;

/**
 * One colour of an article, as the live database has it. Price, images, colours and
 * sizes stay the same objects whatever product it becomes: they are filled anew.
 * "stock:init", "stock:change" and "stock:fetch" tell of the stock of its sizes.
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
	/** There once the code is known. */
	declare price: ProductPrice | undefined;
	/** What the customer's store has of the sizes; there once these are known. */
	declare inStoreStocks: InStoreStocks | undefined;

	constructor(attributes?: ProductAttributes, options?: ProductOptions) {
		super(attributes, options);
	}

	/** Gives a product at once, which gets its code when the size's one has been looked up. */
	static createFromSKU(
		sku: string,
		options: SkuOptions | SkuDone = {},
		done: SkuDone = () => {},
	): Product {
		if (typeof options === "function")
			return Product.createFromSKU(sku, {}, options);
		const { firebase, fetch = true } = options;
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

	/** Without a code it would be that of the whole catalogue. */
	override url(): string {
		const code = this.get("code");
		if (!code) throw new Error("A product without a code has no address");
		return path`/products/${this.params.regionCode}/${code}`;
	}

	/** Only a product without a code takes one. */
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

	/** The price comes in the same exchange. What is on the screen follows stores and sales. */
	override fetch(options: Backbone.ModelFetchOptions = {}): JQueryXHR {
		const request = super.fetch(options);
		if (options.bind === false) return request;
		this.initPrice();
		const { pubsub } = context;
		this.listenTo(pubsub, "in:locator out:locator", this.onStoreChange);
		this.listenTo(pubsub, "change:sales", this.onSalesChange);
		return request;
	}

	/** What belongs to the record is filled anew; of a missing product nothing is left. */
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

	/** Whether more has been read of it than how it was found. */
	isKnown(): boolean {
		return Object.entries(this.attributes).some(
			([name, value]) => value !== undefined && !FINDS.has(name),
		);
	}

	/** The first of its gallery, if that has one. */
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

	/** Its page on the web site of the customer's country. */
	getUrl(): string {
		const url = new URL(env.WEB_SITE_URL);
		const country = getCountryCode();
		if (country?.length === 2)
			url.hostname = url.hostname.replace(/^www\./, `${country}.`);
		url.pathname = this.get("url") ?? "";
		return url.href;
	}

	/** Whether it is sold online. */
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

	/** Forgets what there is online, in the store, or both. */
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
		if (this.inStoreStocks) fetchRecord(this.inStoreStocks, {}, done);
		else done();
		return this;
	}

	/** Without an id, or with that of a store, one size after the other is asked about there. */
	fetchStocksWithStoreId(storeId?: string | Done, done?: Done): this {
		if (typeof storeId === "function")
			return this.fetchStocksWithStoreId(undefined, storeId);
		const stocks = this.sizeVariants.models.flatMap(({ id }) => {
			const isOnline = storeId === ECOMMERCE;
			const stock = isOnline
				? this.getEcommerceStockFromSKU(id)
				: this.getStoreStockFromSKU(id);
			return stock ?? [];
		});
		fetchRecords(stocks, READ_LIMIT, done ?? (() => {}));
		return this;
	}

	/** All that there is where the customer is. */
	fetchStocks(done: Done = () => {}): this {
		fetchStocks(this, done);
		return this;
	}

	/** Asks another store from now on. */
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

	/** What there is where the customer is. */
	getLocatorStockFromSKU(
		sku: string | number,
	): ProductStock | InStoreStock | undefined {
		return isInStore()
			? this.getStoreStockFromSKU(sku)
			: this.getEcommerceStockFromSKU(sku);
	}

	/** Reads the stocks of these sizes where the customer is, whatever the product itself knows. */
	getSizeVariantsStocks(
		options: StocksOptions | StocksDone,
		done: StocksDone = () => {},
	): void {
		if (typeof options === "function") readStocks(this, {}, options);
		else readStocks(this, options, done);
	}

	/** The store's stock is another one now, or there is none. */
	onStoreChange(): void {
		if (this.sizeVariants.length === 0) return;
		this.initInStoreStocks();
		if (isInStore()) this.fetchStoreStocks();
		this.trigger("stock:change", this);
	}

	/** Another of its prices counts. */
	onSalesChange(): void {
		this.price?.trigger("change", this.price);
		this.trigger("change", this);
	}

	/** Points the colours to another article, or makes them. They are read by whoever shows them. */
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

	/** The products of the colours that can be had where the customer is. */
	getAvailableColorVariants(
		options: ColorsOptions | ColorsDone,
		done: ColorsDone = () => {},
	): void {
		if (typeof options === "function") findAvailableColors(this, {}, options);
		else findAvailableColors(this, options, done);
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

	/** As "67%". */
	getAvailableSizeVariantsPercentage(): string {
		const sizes = this.sizeVariants.models;
		const available = sizes.filter(({ id }) =>
			this.getLocatorStockFromSKU(id)?.isInStock(),
		);
		const share = available.length / (sizes.length || 1);
		return `${Math.round(100 * share)}%`;
	}

	/** Points the price to a product, or makes it, and sees to it that it is followed. */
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

	/** Nothing that the product follows outlives this. */
	override releaseFirebase(): void {
		this.stopListening();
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

	/** The path without its last slash. */
	toAnalyticsUrl(): string | undefined {
		return this.get("url")?.slice(0, -1);
	}

	override toJSON(options?: unknown) {
		return { ...super.toJSON(options), price: this.price?.toJSON() };
	}

	/** What another app gets when the customer shares the product. */
	toShare() {
		return toShareRecord(this);
	}

	/** The text of a field that has one in each language. An empty one is none. */
	translate(
		field: TextField,
		{ language = getLanguage() }: { language?: string } = {},
	): string | null {
		return this.get(field)?.[language] || null;
	}

	/** The value of a field that has one for each country. */
	localize(
		field: TextField,
		{ country = getCountryCode() ?? "" }: { country?: string } = {},
	): string | null {
		return this.get(field)?.[country] ?? null;
	}

	/** As "Wrap dress, red, size 42". */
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
