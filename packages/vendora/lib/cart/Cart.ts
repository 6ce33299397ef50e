import context from "ambientbox";
import { create } from "classbin";
import type { Backbone } from "modelbase";
import type Address from "../addresses/Address";
import { type AddressType, AddressTypes } from "../addresses/addressValues";
import type { ProductEvent } from "../analytics/busEvents";
import type { Trackable } from "../analytics/items";
import { l } from "../core/country/localizations";
import { amountOf } from "../core/helpers/money";
import { safeMathOperation } from "../core/helpers/safeMathOperation";
import Performance from "../core/performance/Performance";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import type { Failure } from "../core/requests/failures";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { type Callback, callBack, request } from "../core/requests/promises";
import { getUserId } from "../core/signIn/user";
import type CyberSourceFields from "../creditCards/CyberSourceFields";
import type PromoDiscounts from "../products/PromoDiscounts";
import type Store from "../stores/Store";
import type CartAddress from "./CartAddress";
import type { CartAttributes } from "./CartAttributes";
import type CartAuthorization from "./CartAuthorization";
import type CartCoupon from "./CartCoupon";
import type CartDeliveryMethod from "./CartDeliveryMethod";
import type CartDeliveryMethods from "./CartDeliveryMethods";
import type CartEntries from "./CartEntries";
import type CartEntry from "./CartEntry";
import type { GiftCardOrder } from "./CartEntryAttributes";
import type CartGiftCards from "./CartGiftCards";
import type CartPaymentMethods from "./CartPaymentMethods";
import { cartUrl } from "./cartUrl";
import { addLine } from "./changes/addLine";
import { type ChosenAddress, changeAddress } from "./changes/changeAddress";
import { changeDelivery } from "./changes/changeDelivery";
import { changeQuantity } from "./changes/changeQuantity";
import { collectInStore } from "./changes/collectInStore";
import type { ChangeOptions } from "./changes/makeChange";
import { removeLine } from "./changes/removeLine";
import { toggleCoupon } from "./changes/toggleCoupon";
import {
	type FidelityDiscount,
	useFidelityDiscount,
} from "./changes/useFidelityDiscount";
import { checkStock } from "./checkStock";
import { copyCart } from "./copyCart";
import { describeRequest } from "./describeRequest";
import { CatchUp } from "./flow/CatchUp";
import {
	askForCart,
	createCart,
	ensureCart,
	findCart,
	forgetGuestCart,
	keepGuestCart,
	readCart,
} from "./flow/findCart";
import { Turns } from "./flow/Turns";
import type { Purchase } from "./Purchase";
import { parseCart } from "./parseCart";
import { reportCart } from "./reportCart";

declare module "ambientbox" {
	interface Context {
		/** What the customer is about to buy. */
		cart: Cart;
	}
}

/** What was put into the cart, as the lists and the search know it. */
interface AddedProduct extends Trackable {
	get(name: string): unknown;
}

type AddressArguments =
	| [address: ChosenAddress, done?: Callback]
	| [address: ChosenAddress, options?: ChangeOptions, done?: Callback];

/** The search for the cart that is under way, and for whom. */
interface FoundCart {
	user: string;
	found: Promise<void>;
}

/**
 * The one cart of whoever shops, a guest or a customer. It shows what the shop has, and
 * reads it again after each change. Its parts raise their own events; it raises "migrate"
 * (state) when a guest's cart came over to a customer's, or with null when it didn't.
 */
export default class Cart
	extends CoreModel<CartAttributes>
	implements Purchase
{
	static readonly PAYMENT_METHOD_IN_STORE = "PagamentoCassa";
	static readonly DELIVERY_MODE_IN_STORE = "RitiroInNegozio";

	/** Begins the labels of its requests. */
	prefixNetwork = "cart";
	/** Whose cart it is: the user whom it was read for. */
	owner: string | undefined;
	/** Whether nothing is left behind when a guest signs in. */
	isGuestCartEmpty = false;
	turns = new Turns();
	/** Sees to it that the screen doesn't stay wrong. */
	readonly catchUp = new CatchUp(() => this.retrieveOrCreateRemoteCart());
	#search: FoundCart | undefined;

	declare entries: CartEntries;
	declare productDiscounts: PromoDiscounts;
	declare orderDiscounts: PromoDiscounts;
	/** On offer for it. */
	declare deliveryMethods: CartDeliveryMethods;
	declare paymentMethods: CartPaymentMethods;
	declare coupon: CartCoupon;
	/** What `reset` took away, for who still has to tell of it. */
	declare cleared: Map<string, unknown>;
	/** Those that pay. */
	declare giftCards: CartGiftCards;
	declare shippingAddress: CartAddress;
	declare billingAddress: CartAddress;
	/** The one that was chosen. */
	declare deliveryMethod: CartDeliveryMethod;
	declare authorization: CartAuthorization;

	override get idAttribute(): string {
		return "code";
	}

	override onInit(): void {
		const own = { parent: this };
		this.entries ??= create("CartEntries", [], own);
		this.productDiscounts ??= create("PromoDiscounts");
		this.orderDiscounts ??= create("PromoDiscounts");
		this.deliveryMethods ??= create("CartDeliveryMethods", [], own);
		this.paymentMethods ??= create("CartPaymentMethods", [], own);
		this.coupon ??= create("CartCoupon", {}, own);
		this.cleared ??= new Map();
		this.giftCards ??= create("CartGiftCards", [], own);
		const { AddressTypeShipping, AddressTypeBilling } = AddressTypes;
		this.shippingAddress ??= create(
			"CartAddress",
			{},
			{ type: AddressTypeShipping, ...own },
		);
		this.billingAddress ??= create(
			"CartAddress",
			{},
			{ type: AddressTypeBilling, ...own },
		);
		this.deliveryMethod ??= create("CartDeliveryMethod", {}, own);
		this.authorization ??= create("CartAuthorization", {}, own);
	}

	override params() {
		return { fields: "FULL" };
	}

	override url(isCollection = false): string {
		return cartUrl(isCollection || this.isNew() ? undefined : this.getCode());
	}

	override isNew(): boolean {
		return !this.get("code") && !this.getCode();
	}

	/** What the shop calls it: a guest has nothing else to prove that it's hers. */
	getCode(): string | undefined {
		return this.get(context.auth.isLoggedIn() ? "code" : "guid") ?? undefined;
	}

	override isEmpty(): boolean {
		return this.entries.length === 0;
	}

	override parse(answer: Attributes | Attributes[]): Attributes {
		const record = Array.isArray(answer) ? answer[0] : answer;
		super.parse(record ?? {});
		return record ? parseCart(this, record) : {};
	}

	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		return super.sync(method, model, describeRequest(this, method, options));
	}

	override validate(
		_attributes: CartAttributes,
		options?: { place?: boolean },
	) {
		if (!options?.place || !this.isEmpty()) return undefined;
		return [{ message: l("CART->EMPTY_CART"), field: "cart" }];
	}

	/** Only here: the shop keeps it. */
	override destroy(options?: Backbone.ModelDestroyOptions): false {
		this.reset(options);
		return false;
	}

	/** Empties what belongs to it. Lines and coupon can still be had from `getClearedData`. */
	reset(options?: object): this {
		this.setClearedData("entries", this.entries.clone());
		this.setClearedData("coupon", this.coupon.toJSON());
		this.entries.reset([], options);
		this.productDiscounts.reset([], options);
		this.orderDiscounts.reset([], options);
		this.deliveryMethods.reset([], options);
		this.paymentMethods.reset([], options);
		this.shippingAddress.clear(options).refreshStoreInfo();
		this.billingAddress.clear(options);
		this.coupon.clear(options);
		return this;
	}

	/** Forgets the cart on this device. */
	override clear(options?: object, done?: () => void): this {
		this.reset(options);
		this.giftCards.reset([], options);
		this.deliveryMethod.clear(options);
		super.clear({ silent: true });
		this.fetched = false;
		this.owner = undefined;
		if (done) setTimeout(done);
		return this;
	}

	/** A copy to pay for, which has the very same lines. */
	override clone(): this {
		return copyCart(this) as this;
	}

	/** For whoever signs out: the next one neither sees the cart, nor waits for what was being done with it. */
	leave(): this {
		this.turns = new Turns();
		this.catchUp.end();
		this.clear().flushClearedData();
		return this;
	}

	setClearedData(name: string, value: unknown): void {
		this.cleared.set(name, value);
	}

	getClearedData(name: string): unknown {
		return this.cleared.get(name);
	}

	/** Without a name, all of it. */
	flushClearedData(name?: string): void {
		if (typeof name === "string") this.cleared.delete(name);
		else this.cleared.clear();
	}

	/** Has the shop forget it, too, and begins another one. */
	delete(done?: Callback): void {
		const work = this.turns.take(async () => {
			const url = this.url();
			if (!context.auth.isLoggedIn()) forgetGuestCart();
			this.reset();
			await request((handlers) => super.destroy({ url, ...handlers }));
			await findCart(this);
		});
		callBack(work, done);
	}

	/** Gives nothing when there is no cart yet. */
	retrieveCartCodeFromUser(done: Callback<string | null>): void {
		callBack(askForCart(this), done);
	}

	/** Only a guest's is kept on the device, by default that of this cart. */
	saveCartCodeToUser(code?: string | Callback, done?: Callback): void {
		if (typeof code === "function") {
			this.saveCartCodeToUser(undefined, code);
			return;
		}
		keepGuestCart(code ?? this.getCode());
		done?.();
	}

	/** Whoever asks while the cart is being looked for shares the answer. */
	retrieveOrCreateRemoteCart(
		done?: (error: unknown, cart: this) => void,
	): void {
		const user = getUserId();
		if (this.#search?.user !== user) this.#search = this.#beginSearch(user);
		callBack(this.#search.found, (error) => done?.(error, this));
	}

	createNewRemoteCart(done?: Callback): void {
		const work = this.turns.take(async () => {
			await createCart(this);
		});
		callBack(work, done);
	}

	/** Shows what the shop has now. */
	reload(options: object | Callback = {}, done?: Callback): void {
		if (typeof options === "function") {
			this.reload({}, options as Callback);
			return;
		}
		callBack(
			this.turns.take(() => readCart(this, options)),
			done,
		);
	}

	/** Brings along what was chosen before the sign-in; what has to wait is no failure. */
	async migrateCartFromAnonymousToLoggedUser(): Promise<void> {
		if (!context.auth.isLoggedIn())
			throw new Error(l("CART->MIGRATE_SIGIN_ERROR"));
		const work = this.turns.take(() => findCart(this)).catch(() => {});
		if (!this.isGuestCartEmpty) await work;
	}

	useFidelityDiscount(discount: FidelityDiscount, done?: Callback): void {
		callBack(useFidelityDiscount(this, discount), done);
	}

	/** Fewer than one takes the line out. */
	addQuantityToEntry(
		entryNumber: number | undefined,
		change: number | Callback<unknown> = 1,
		done?: Callback<unknown>,
	): void {
		if (typeof change === "function") {
			this.addQuantityToEntry(entryNumber, 1, change);
			return;
		}
		const message = `Entry not found at ${entryNumber}`;
		callBack(
			this.#withLine(entryNumber, message, (line) =>
				changeQuantity(this, line, change),
			),
			done,
		);
	}

	removeEntry(entryNumber: number | undefined, done?: Callback): void {
		const message = l("CART->ERROR_REMOVE_ENTRY");
		callBack(
			this.#withLine(entryNumber, message, async (line) => {
				const { unread } = await removeLine(this, line);
				if (unread) throw unread;
			}),
			done,
		);
	}

	/** The way in which it will be sent. */
	getDeliveryMethod(): CartDeliveryMethod {
		return this.deliveryMethod;
	}

	/** Without a code, the applied coupon is taken off. */
	toggleCoupon(
		code?: string | Callback<unknown>,
		done?: Callback<unknown>,
	): void {
		if (typeof code === "function") this.toggleCoupon(undefined, code);
		else callBack(toggleCoupon(this, code), done);
	}

	/** A voucher shows among the discounts, where nothing else has lowered the price. */
	hasAppliedCoupon(): boolean {
		const { totalFidelity, productDiscounts } = this.attributes;
		return (
			!this.coupon.isEmpty() &&
			!this.hasPromotions() &&
			!amountOf(totalFidelity) &&
			amountOf(productDiscounts) > 0
		);
	}

	/** The analysts hear of it under the event's name, which can be left out, like the product. */
	addProduct(
		sku: string,
		quantity: number,
		eventName: ProductEvent | "" | Callback<CartEntry>,
		product?: AddedProduct | Callback<CartEntry> | null,
		done?: Callback<CartEntry>,
	): void {
		if (typeof eventName === "function") {
			this.addProduct(sku, quantity, "product_add_to_cart", null, eventName);
			return;
		}
		if (typeof product === "function") {
			this.addProduct(sku, quantity, eventName, null, product);
			return;
		}
		rememberSearch(product);
		const work = addLine(this, { code: sku, quantity }).then((line) => {
			const products = product ? [product] : [];
			const report = { products, quantity };
			if (eventName) context.pubsub.trigger("analytics", eventName, report);
			return line;
		});
		callBack(work, done);
	}

	addGiftCard(order: GiftCardOrder, done?: Callback<CartEntry>): void {
		const work = addLine(this, order, { customAction: "giftcard" }).then(
			(line) => {
				const paramValue = `${line.get("amount")}${line.basePrice.get("currency")}`;
				context.pubsub.trigger("analytics", "giftcard_addtocart", {
					paramValue,
				});
				return line;
			},
		);
		callBack(work, done);
	}

	hasPaymentMethod(code: string, done: (isOffered: boolean) => void): void {
		done(this.paymentMethods.get(code) !== undefined);
	}

	changeBillingAddress(...args: AddressArguments): void {
		this.changeAddressByType(AddressTypes.AddressTypeBilling, ...args);
	}

	changeShippingAddress(...args: AddressArguments): void {
		this.changeAddressByType(AddressTypes.AddressTypeShipping, ...args);
	}

	changeAddressByType(type: AddressType, ...args: AddressArguments): void {
		const [address, options, done] = args;
		if (typeof options === "function") {
			this.changeAddressByType(type, address, {}, options);
			return;
		}
		callBack(
			this.turns.take(async () => {
				if (!Object.values(AddressTypes).includes(type))
					throw new Error("No address type provided to changeAddressByType");
				await ensureCart(this);
				await changeAddress(this, type, address, options);
			}),
			done,
		);
	}

	/** By the method or its code. */
	changeDeliveryMethod(
		method: CartDeliveryMethod | string,
		options?: ChangeOptions | Callback,
		done?: Callback,
	): void {
		if (typeof options === "function") {
			this.changeDeliveryMethod(method, {}, options);
			return;
		}
		const code = typeof method === "string" ? method : String(method.id);
		callBack(changeDelivery(this, code, options), done);
	}

	/** The customer fetches her order there. */
	setStoreAddress(store: Store, done?: Callback<Address>): void {
		callBack(collectInStore(this, store), done);
	}

	prepareCheckoutAnalyticsData() {
		return reportCart(this);
	}

	/** What the card gateway wants to know of the cart. */
	retriveCreditCardFieldsForPayment(done?: Callback<CyberSourceFields>): this {
		const fields = create(
			"CyberSourceFields",
			{},
			{ cartCode: this.getCode() },
		);
		const work = request((handlers) =>
			fields.fetch({ network: "cart:cyberSourceFields", ...handlers }),
		);
		callBack(
			work.then(() => fields),
			done,
		);
		return this;
	}

	/** Gives the cart an invoice address where it has none. The payment goes on without it. */
	repairPaymentAddress(done: () => void): void {
		const work = this.turns.take(() =>
			request((handlers) =>
				this.fetch({ customAction: "repairPaymentAddress", ...handlers }),
			),
		);
		callBack(work, () => done());
	}

	/** Whether all lines can be bought; those that can't are marked. */
	checkAuthorization(done?: Callback): void {
		const work = this.turns.take(async () => {
			await ensureCart(this);
			await checkStock(this);
		});
		callBack(work, done);
	}

	getCurrency(): string | undefined {
		return this.get("totalPrice")?.currencyIso;
	}

	getRemainingToPay(): number {
		return amountOf(this.get("remainingToPay"));
	}

	getSubtotal(): number {
		return amountOf(this.get("subTotal"));
	}

	getTax(): number {
		return amountOf(this.get("totalTax"));
	}

	getTotalPrice(): number {
		return amountOf(this.get("totalPrice"));
	}

	getDeliveryCost(): number {
		return amountOf(this.get("deliveryCost"));
	}

	/** Whether there is nothing to send. */
	isDigitalCart(): boolean {
		return this.entries.every((line) => line.isGiftcard());
	}

	isPromoEngineEnabled(): boolean {
		return this.get("promoEngineEnabled") ?? false;
	}

	hasPromotions(): boolean {
		return this.getPromoNumber() > 0;
	}

	getPromoNumber(): number {
		if (!this.isPromoEngineEnabled()) return 0;
		return this.productDiscounts.length + this.orderDiscounts.length;
	}

	/** One piece of each. */
	getGiftcardsTotal(): number {
		return this.entries
			.filter((line) => line.isGiftcard())
			.reduce(
				(sum, line) => safeMathOperation(sum, line.getUnitSellingPrice() ?? 0),
				0,
			);
	}

	#beginSearch(user: string): FoundCart {
		const end = Performance.debugMeasure("fetch cart");
		const found = this.turns.take(() => findCart(this)).catch(ignoreAbort);
		const search = { user, found };
		const finish = () => {
			end();
			if (this.#search === search) this.#search = undefined;
		};
		found.then(finish, finish);
		return search;
	}

	async #withLine<Result>(
		entryNumber: number | undefined,
		message: string,
		work: (line: CartEntry) => Promise<Result>,
	): Promise<Result> {
		if (entryNumber === undefined)
			throw new Error("Entry number is not passed.");
		const line = this.entries.get(entryNumber);
		if (!line) throw new Error(message);
		return work(line);
	}
}

/** Where the search showed the product tells it later what its results are worth. */
function rememberSearch(product?: AddedProduct | null): void {
	const index = product?.get("algoliaIndexUsed");
	const query = product?.get("algoliaQueryID");
	if (!index || !query) return;
	context.cache.set("lastAlgoliaIndexUsed", index);
	context.cache.set("lastAlgoliaQueryID", query);
}

/** Who has called the search for the cart off doesn't need to hear of it. */
function ignoreAbort(failure: Failure): void {
	if (failure.statusText !== "abort") throw failure;
}
