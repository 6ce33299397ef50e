import { create, requireClass } from "classbin";
import { omit } from "underscore";
import { type SellingType, sellingTypeOf } from "../cart/sellingType";
import { isExchangeEnabled } from "../core/country/countryRecord";
import { l } from "../core/country/localizations";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { replaceAttributes } from "../core/records/replaceAttributes";
import type Price from "../products/Price";
import type Product from "../products/Product";
import { PriceType } from "../products/priceTypes";
import { findProduct, findVariants, isNotSold } from "./findVariants";
import type Order from "./Order";
import type { OrderEntryAttributes } from "./OrderAttributes";
import OrderProduct from "./OrderProduct";
import { OrderEntryType, OrderStatus } from "./orderValues";

/** Stands in place of the parcel's number until the piece is sent. */
const NOT_SENT = "WAITING";

/** A piece of an order, on its way to the customer or back. */
export default class OrderEntry extends CoreModel<OrderEntryAttributes> {
	declare basePrice: Price;
	declare totalPrice: Price;
	declare product: OrderProduct;
	/** The product in the catalogue, from the first call of `getProduct` on. */
	declare fbProduct: Product | undefined;

	override defaults(): OrderEntryAttributes {
		return {
			entryNumber: null,
			quantity: 0,
			totalPrice: { value: 0 },
		};
	}

	override onInit(): void {
		this.basePrice ??= create("Price");
		this.totalPrice ??= create("Price");
		this.product ??= new OrderProduct();
	}

	/** A row without the number of a parcel or a return can't be shown, and stays empty. */
	override parse(answer: Attributes, options?: unknown): Attributes {
		if (!isRecord(answer)) return answer;
		super.parse(answer, options);
		const { priceType } = answer;
		const row = rowIn(answer);
		if ((row.entryNumber ?? null) === null) return {};
		this.product.clear({ silent: true });
		this.product.set(this.product.parse(row.product ?? {}), { silent: true });
		this.basePrice.read(row, { source: PriceType.OrderEntryBase });
		this.totalPrice.read(row, { source: PriceType.OrderEntryTotal });
		const isDelivered = row.status === OrderStatus.Delivered;
		const isBack = row.returned || row.entryType === OrderEntryType.Return;
		return {
			...omit(row, "code", "product"),
			sellingType: priceType ?? "",
			returnable: row.returnable ?? (isDelivered && !isBack),
		};
	}

	/** Takes over a new answer about the same piece. */
	update(answer: Attributes, options?: object): this {
		replaceAttributes(this, {
			...this.defaults(),
			...this.parse(answer, options),
		});
		return this;
	}

	/** Whether an answer is about the same size, on its way in the same direction. */
	hasSameSize(answer: Attributes): boolean {
		const { entryType, product } = rowIn(answer);
		const isReturn = entryType === OrderEntryType.Return;
		return (
			isReturn === this.isReturn() && product?.code === this.product.get("code")
		);
	}

	/** Whether an answer is about the same parcel or return. */
	hasSameParcel(answer: Attributes): boolean {
		return rowIn(answer).entryNumber === this.get("entryNumber");
	}

	toAnalytics() {
		return { ...this.product.toAnalytics(), quantity: this.get("quantity") };
	}

	isCanceledReturn(): boolean {
		return (
			this.isReturn() && this.product.isEmpty() && this.get("quantity") === 0
		);
	}

	isReturn(): boolean {
		return this.get("entryType") === OrderEntryType.Return;
	}

	isShipping(): boolean {
		const isSent = this.get("entryType") === OrderEntryType.Shipping;
		return isSent && !this.isWaiting() && !this.isCancelled();
	}

	isWaiting(): boolean {
		const { entryType, entryNumber } = this.attributes;
		return (
			entryType === OrderEntryType.Waiting ||
			(entryType === OrderEntryType.Shipping && entryNumber === NOT_SENT)
		);
	}

	isCancelled(): boolean {
		return this.get("status") === OrderStatus.Cancelled;
	}

	isReturnable(): boolean {
		const isAdmitted = this.getOrder()?.isReturnable() ?? false;
		return isAdmitted && Boolean(this.get("returnable"));
	}

	isExchangeable(): boolean {
		const isAdmitted = this.getOrder()?.isExchangeable() ?? false;
		return isAdmitted && isExchangeEnabled() && Boolean(this.get("changeable"));
	}

	getOrder(): Order | undefined {
		return (this.collection as { parent?: Order } | undefined)?.parent;
	}

	/**
	 * Tells whether the shop has a colour or size to give in exchange. When that can't be read,
	 * calls back with false and an error.
	 */
	checkIfAvailableStocksForVariants(
		done: (isThere: boolean, error?: Error) => void = () => {},
	): void {
		if (!this.isExchangeable()) {
			done(false);
			return;
		}
		this.#findVariants().then(
			(colors) => done(colors.length > 0),
			(failure) => {
				const text = l("ERRORS->INTERNET_DISCONNECTED");
				done(false, isNotSold(failure) ? undefined : new Error(text));
			},
		);
	}

	/** The product in the catalogue. It may still be empty, and raises "change" when it comes. */
	getProduct(): Product {
		const sku = this.product.get("code") ?? "";
		this.fbProduct ??= requireClass("Product").createFromSKU(sku);
		return this.fbProduct;
	}

	/** Gives the product to the caller, who may change and release it. */
	takeProduct(): Product {
		const product = this.getProduct();
		this.fbProduct = undefined;
		return product;
	}

	/** Ends the connection of the product to the live database. */
	releaseProduct(): void {
		this.fbProduct?.releaseFirebase();
		this.fbProduct = undefined;
	}

	/** The kind of price, as in the lines of a cart. Null when the prices contradict the product. */
	getProductSellingType(
		row: Partial<OrderEntryAttributes> = this.attributes,
	): SellingType | null {
		const { sellingType, salePrice, specialPrice } = row;
		const product = this.product.attributes;
		return sellingType || sellingTypeOf({ product, salePrice, specialPrice });
	}

	isPromoEngineEnabled(): boolean {
		return false;
	}

	/** Looks up the product of the size, unless the order names it. */
	async #findVariants(): Promise<Product[]> {
		const { baseProduct, code: sku = "" } = this.product.attributes;
		if (!this.fbProduct?.get("code"))
			this.fbProduct = baseProduct
				? create("Product", { code: baseProduct, sku })
				: await findProduct(sku);
		return findVariants(this.fbProduct);
	}
}

function isRecord(value: unknown): value is Attributes {
	return typeof value === "object" && value !== null;
}

/** Some answers have the row in their attribute `entry`. */
function rowIn(answer: Attributes): Attributes {
	return answer.entry ?? answer;
}
