import { create } from "classbin";
import { omit } from "underscore";
import { getAnalyticsCategory } from "../categories/analyticsCategory";
import { l } from "../core/country/localizations";
import { safeMathOperation } from "../core/helpers/safeMathOperation";
import { getUniqueSizeAbbreviationForCurrentLanguage } from "../core/helpers/size";
import CoreModel, {
	type Attributes,
	type CoreModelOptions,
} from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import { readTexts } from "../core/records/readTexts";
import { replaceAttributes } from "../core/records/replaceAttributes";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { toDiscountText } from "../products/discountText";
import type Image from "../products/Image";
import type { ImageAttributes } from "../products/Image";
import type Price from "../products/Price";
import type PromoDiscounts from "../products/PromoDiscounts";
import { PriceType } from "../products/priceTypes";
import { getProductPlaceholderImage } from "../products/productCodes";
import type CartEntries from "./CartEntries";
import type { CartEntryAttributes, CartProduct } from "./CartEntryAttributes";
import { cartUrl } from "./cartUrl";
import type { CartAtShop, Purchase, QuantityArguments } from "./Purchase";
import { SELLING_TYPES, type SellingType, sellingTypeOf } from "./sellingType";

interface CartEntryOptions extends CoreModelOptions {
	parent?: Purchase;
	/** The list that the line will be in. The parent of the list becomes the parent of the line, too. */
	collection?: CartEntries;
}

/** A line of the cart: one or more pieces of one size, or one gift card. */
export default class CartEntry extends CoreModel<CartEntryAttributes> {
	static readonly CART_ENTRY_TYPE_V = SELLING_TYPES.CART_ENTRY_TYPE_V;
	static readonly CART_ENTRY_TYPE_S = SELLING_TYPES.CART_ENTRY_TYPE_S;
	static readonly CART_ENTRY_TYPE_SPV = SELLING_TYPES.CART_ENTRY_TYPE_SPV;
	static readonly CART_ENTRY_TYPE_SPS = SELLING_TYPES.CART_ENTRY_TYPE_SPS;

	declare parent: Purchase | undefined;
	/** The quantity that the shop has. The customer may already see a newer one. */
	declare savedQuantity: number | undefined;
	/** The shop's last answer about this line, as text, to see whether the next one differs. */
	declare answer: string | undefined;
	/** The price of one piece. */
	declare basePrice: Price;
	declare totalPrice: Price;
	/** The price of the line after all discounts. */
	declare finalTotalPrice: Price;
	/** The price of the line before and after the loyalty discount. */
	declare totalFidelityPrice: Price;
	declare promoDiscounts: PromoDiscounts;

	constructor(attributes?: CartEntryAttributes, options?: CartEntryOptions) {
		super(attributes, options);
		this.parent = options?.parent ?? options?.collection?.parent;
	}

	override get idAttribute(): string {
		return "entryNumber";
	}

	override onInit(): void {
		this.basePrice ??= create("Price");
		this.totalPrice ??= create("Price");
		this.finalTotalPrice ??= create("Price");
		this.totalFidelityPrice ??= create("Price");
		this.promoDiscounts ??= create("PromoDiscounts");
	}

	override url(): string {
		const code = (this.parent as Partial<CartAtShop> | undefined)?.getCode?.();
		const lines = `${cartUrl(code)}/entries`;
		return this.isNew() ? lines : lines + path`/${this.id}`;
	}

	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		const isGiftCard = options.customAction === "giftcard";
		if (isGiftCard) {
			const url = `${this.url()}/giftcards`;
			return super.sync("create", model, { ...options, url });
		}
		if (method !== "create") return super.sync(method, model, options);
		const { code, quantity } = this.attributes;
		return super.sync(method, model, { ...options, attrs: { code, quantity } });
	}

	/** The shop answers a change with the line inside `entry`. */
	override parse(
		answer: Attributes,
		options?: { attrs?: Attributes },
	): Attributes {
		super.parse(answer, options);
		const record = answer?.entry ?? answer ?? {};
		if (record.entryNumber === undefined) return {};
		this.answer = JSON.stringify(record);
		const { discountDetails, globalDiscountDetails, ...line } = record;
		if (line.quantity) line.quantity = Number(line.quantity);
		if (line.product) line.product = readTexts(line.product);
		const { quantity: sent = this.get("quantity") } = options?.attrs ?? {};
		const isOvertaken = sent !== this.get("quantity");
		this.savedQuantity = line.quantity;
		const productSellingType = sellingTypeOf(line);
		const { CartEntryBase, CartEntryTotal, OrderEntryTotalFidelity } =
			PriceType;
		this.basePrice.read(line, { source: CartEntryBase, productSellingType });
		this.totalPrice.read(line, { source: CartEntryTotal, productSellingType });
		this.finalTotalPrice.read(line, { source: CartEntryTotal });
		this.totalFidelityPrice.read(line, {
			source: OrderEntryTotalFidelity,
			productSellingType,
		});
		// A promotion can be in both lists, and only the second list has its title.
		this.promoDiscounts.reset(
			[...readRecords(discountDetails), ...readRecords(globalDiscountDetails)],
			{ parse: true, merge: true },
		);
		return isOvertaken ? omit(line, "quantity") : line;
	}

	/**
	 * Takes over the shop's current answer about this line. If a newer quantity is still on its
	 * way to the shop, the line keeps showing that one.
	 */
	update(answer: Attributes): this {
		if (JSON.stringify(answer) === this.answer) return this;
		const wanted = this.isAhead() ? this.pick("quantity") : {};
		replaceAttributes(this, { ...this.parse(answer), ...wanted });
		return this;
	}

	/** The code can be a number in the catalogue, and a text in the cart. */
	isFor(product?: CartProduct): boolean {
		return String(this.get("product")?.code) === String(product?.code);
	}

	/** Shows the new quantity at once, and sends it to the shop. If it is below 1, the line is removed. */
	addQuantity(...args: QuantityArguments): void {
		this.parent?.addQuantityToEntry?.(this.get("entryNumber"), ...args);
	}

	/** Whether the customer sees a quantity that the shop doesn't have yet. */
	isAhead(): boolean {
		const { savedQuantity } = this;
		return (
			savedQuantity !== undefined && this.get("quantity") !== savedQuantity
		);
	}

	/** Shows the shop's quantity again. */
	fallBack(): void {
		this.set("quantity", this.savedQuantity);
	}

	getProductImage(): Image {
		const { images, code } = this.get("product") ?? {};
		const icon = readRecords<ImageAttributes>(images).find(
			({ format }) => format === "cartIcon",
		);
		return icon
			? create("Image", { url: icon.url })
			: getProductPlaceholderImage(code);
	}

	isGiftcard(): boolean {
		return String(this.get("product")?.giftcard) === "true";
	}

	getCategoryCode(): string | null {
		return this.get("product")?.categories?.[0]?.code ?? null;
	}

	getUnitSellingPrice(): number | null {
		return this.#toUnitPrice(this.totalPrice);
	}

	/** The price of one piece after promotions and coupon. */
	getDiscountedUnitSellingPrice(): number | null {
		const last = this.promoDiscounts.last();
		const isReduced = this.hasPromotions() || this.hasAppliedCoupon();
		return isReduced
			? this.#toUnitPrice(last.price)
			: this.getUnitSellingPrice();
	}

	isPromoEngineEnabled(): boolean {
		return this.parent?.isPromoEngineEnabled() ?? false;
	}

	hasPromotions(): boolean {
		const isEnabled = this.parent?.isPromoEngineEnabled() ?? true;
		return isEnabled && this.promoDiscounts.length > 0;
	}

	hasAppliedDiscounts(): boolean {
		return Number(this.get("totalAppliedDiscounts")?.value) > 0;
	}

	hasAppliedCoupon(): boolean {
		const hasCoupon = this.parent?.hasAppliedCoupon() ?? false;
		return hasCoupon && this.promoDiscounts.length > 0;
	}

	/** The selling type of this line, or of the line with the given attributes. */
	getProductSellingType(
		line: CartEntryAttributes = this.attributes,
	): SellingType | null {
		return sellingTypeOf(line);
	}

	override toString(): string {
		const { summary, color, size } = this.get("product") ?? {};
		const label =
			size?.value &&
			`${l("PRODUCTS->SIZE").toLowerCase()} ${getUniqueSizeAbbreviationForCurrentLanguage(size.value)}`;
		return [summary, color, label].filter(Boolean).join(", ");
	}

	toAnalytics() {
		const { baseProduct, name, seasonCode, season } = this.get("product") ?? {};
		return {
			code: baseProduct,
			name,
			category: getAnalyticsCategory(this.getCategoryCode()),
			discountPercentage: toDiscountText(
				this.basePrice.getOriginalPrice(),
				this.getUnitSellingPrice(),
			),
			price: this.getDiscountedUnitSellingPrice(),
			currencyIso: this.totalPrice.get("currencyIso"),
			quantity: this.get("quantity"),
			seasonCode: seasonCode || season,
		};
	}

	#toUnitPrice(price: Price): number | null {
		const total = price.getSellingPrice();
		const quantity = this.savedQuantity ?? this.get("quantity") ?? 1;
		return total && quantity > 1
			? safeMathOperation(total, quantity, "/")
			: total;
	}
}
