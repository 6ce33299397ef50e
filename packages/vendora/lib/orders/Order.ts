import { create } from "classbin";
import type { Backbone } from "modelbase";
import type Address from "../addresses/Address";
import type CartCoupon from "../cart/CartCoupon";
import type CartGiftCards from "../cart/CartGiftCards";
import type { Purchase } from "../cart/Purchase";
import { isExchangeEnabled } from "../core/country/countryRecord";
import { l } from "../core/country/localizations";
import dayjs from "../core/helpers/dates";
import { readTime } from "../core/helpers/readTime";
import CoreModel, {
	type Attributes,
	type CoreModelOptions,
} from "../core/records/CoreModel";
import { type FieldFault, isMissing, listFaults } from "../core/records/faults";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";
import type Price from "../products/Price";
import type PromoDiscounts from "../products/PromoDiscounts";
import type { OrderAttributes } from "./OrderAttributes";
import OrderEntries from "./OrderEntries";
import type OrderEntry from "./OrderEntry";
import { OrderStatus, YES } from "./orderValues";
import { parseOrder } from "./parseOrder";

/** How long an order counts as new, unless the configuration says otherwise. */
const NEW_DAYS = 30;

/** An order of a customer: the pieces with their parcels and returns, and the prices. */
export default class Order
	extends CoreModel<OrderAttributes>
	implements Purchase
{
	declare entries: OrderEntries;
	declare productDiscounts: PromoDiscounts;
	declare orderDiscounts: PromoDiscounts;
	declare coupon: CartCoupon;
	/** The gift cards that paid for the order. */
	declare giftCards: CartGiftCards;
	declare shippingAddress: Address | undefined;
	declare billingAddress: Address | undefined;
	declare subTotalPrice: Price;
	declare deliveryPrice: Price;
	declare totalPriceBeforeFidelityDiscount: Price;
	declare totalPrice: Price;
	#reading: JQueryXHR | undefined;

	/** Takes an answer of the shop, whole or in part. */
	constructor(answer: Attributes = {}, options?: CoreModelOptions) {
		super(answer, { ...options, parse: true });
	}

	override get idAttribute(): string {
		return "code";
	}

	override get contentNames(): string[] {
		return ["code", "entries"];
	}

	override onInit(): void {
		this.initSubCollection();
		this.subTotalPrice ??= create("Price");
		this.deliveryPrice ??= create("Price");
		this.totalPriceBeforeFidelityDiscount ??= create("Price");
		this.totalPrice ??= create("Price");
	}

	initSubCollection(): void {
		const own = { parent: this };
		this.entries ??= new OrderEntries([], own);
		this.productDiscounts ??= create("PromoDiscounts");
		this.orderDiscounts ??= create("PromoDiscounts");
		this.coupon ??= create("CartCoupon", {}, own);
		this.giftCards ??= create("CartGiftCards", [], own);
	}

	override url(): string {
		const { code } = this.attributes;
		return this.composeBaseURL() + path`/users/${getUserId()}/orders/${code}`;
	}

	/**
	 * Stops the earlier request. Its answer could be out of date, and offer a piece for return that
	 * the customer has just returned.
	 */
	override fetch(options?: Backbone.ModelFetchOptions): JQueryXHR {
		this.#reading?.abort();
		const reading = super.fetch(options);
		this.#reading = reading;
		return reading;
	}

	/** The action "claim" adds an order that was placed without an account to the customer's. */
	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		if (options.customAction !== "claim")
			return super.sync(method, model, options);
		const url = `${this.url()}/claim`;
		return super.sync("patch", model, { ...options, url });
	}

	override parse(answer: Attributes, options?: object): Attributes {
		const record = super.parse(answer, options);
		return record && parseOrder(this, record, options);
	}

	override validate({ code }: OrderAttributes): FieldFault[] | undefined {
		return listFaults(isMissing(code) && ["code", l("ORDERS->CODE_MANDATORY")]);
	}

	isShipped(): boolean {
		return this.#isIn(OrderStatus.Shipped);
	}

	isCanceled(): boolean {
		return this.#isIn(OrderStatus.Cancelled);
	}

	isOpen(): boolean {
		return !this.#isIn(OrderStatus.Delivered);
	}

	isOlderThan(days = 0): boolean {
		const limit = days || env.ORDER_DAYS_TIMEOUT || NEW_DAYS;
		const created = readTime(this.get("created"));
		return created.isValid() && dayjs().isAfter(created.add(limit, "day"));
	}

	isClickAndCollect(): boolean {
		const { code = "" } = this.get("deliveryMode") ?? {};
		return String(code) === env.CLICK_AND_COLLECT_METHOD_ORDER_DETAIL;
	}

	getShippingNumbers(): string[] {
		return numbersOf(this.entries.filter((row) => row.isShipping()));
	}

	/** The rows of each parcel, cancelled ones included. Rows of a return can have the same number, and are left out. */
	getEntriesByShipment(): OrderEntry[][] {
		return this.getShippingNumbers().map((entryNumber) =>
			this.entries.where({ entryNumber }).filter((row) => !row.isReturn()),
		);
	}

	getUnshippedEntries(): OrderEntry[] {
		return this.entries.filter((row) => row.isWaiting());
	}

	getDeletedEntries(): OrderEntry[] {
		return this.entries.filter((row) => row.isCancelled());
	}

	getReturnNumbers(): string[] {
		return numbersOf(this.entries.filter((row) => row.isReturn()));
	}

	getEntriesByReturn(): OrderEntry[][] {
		return this.getReturnNumbers().map((entryNumber) =>
			this.entries.where({ entryNumber }).filter((row) => row.isReturn()),
		);
	}

	isReturnable(): boolean {
		return this.get("returnable") === YES;
	}

	isExchangeable(): boolean {
		const isAdmitted = this.isReturnable() && this.get("changeable") === YES;
		return isAdmitted && isExchangeEnabled();
	}

	isPromoEngineEnabled(): boolean {
		return false;
	}

	hasAppliedCoupon(): boolean {
		return !this.coupon.isNew();
	}

	hasPromotions(): boolean {
		return this.productDiscounts.length + this.orderDiscounts.length > 0;
	}

	getPromoNumber(): number {
		return this.productDiscounts.length + this.orderDiscounts.length;
	}

	#isIn(status: string): boolean {
		return this.get("status")?.toUpperCase() === status;
	}
}

/** The numbers of parcels or returns, each once, in the order of their first rows. */
function numbersOf(rows: OrderEntry[]): string[] {
	return [...new Set(rows.flatMap((row) => row.get("entryNumber") || []))];
}
