import context from "ambientbox";
import { create } from "classbin";
import type { Backbone } from "modelbase";
import { isEmpty, pick } from "underscore";
import type Address from "../addresses/Address";
import { type AddressType, AddressTypes } from "../addresses/addressValues";
import type { ProductEvent } from "../analytics/busEvents";
import type { Trackable } from "../analytics/items";
import { l } from "../core/country/localizations";
import { amountOf } from "../core/helpers/money";
import { type Optional, readOptional } from "../core/helpers/readOptional";
import { safeMathOperation } from "../core/helpers/safeMathOperation";
import Performance from "../core/performance/Performance";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { readTexts } from "../core/records/readTexts";
import { CatchUp } from "../core/requests/CatchUp";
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
import {
	askForCart,
	createCart,
	ensureCart,
	findCart,
	forgetFilledCart,
	forgetGuestCart,
	keepGuestCart,
	readCart,
} from "./flow/findCart";
import { forgetGuestStore } from "./flow/guestStore";
import { Turns } from "./flow/Turns";
import type { Purchase, QuantityArguments } from "./Purchase";
import { parseCart } from "./parseCart";
import { reportCart } from "./reportCart";

declare module "ambientbox" {
	interface Context {
		/** The cart that the whole app shares. */
		cart: Cart;
	}
}

/** A product that goes into the cart. If the customer found it by a search, it names that search. */
interface AddedProduct extends Trackable {
	get(name: string): unknown;
}

type AddressArguments = [
	address: ChosenAddress,
	...args: Optional<ChangeOptions, Callback>,
];

/** A search for a user's cart that is still running. */
interface FoundCart {
	user: string;
	found: Promise<void>;
}

/**
 * The cart of the current user, a guest or a customer. It shows the cart that the shop has, and
 * reads it again after each change. Its parts raise their own events. After a sign-in the cart
 * raises "migrate": with the cart's state when the guest's cart was merged into the customer's, or
 * with null when the merge failed.
 */
export default class Cart
	extends CoreModel<CartAttributes>
	implements Purchase
{
	static readonly PAYMENT_METHOD_IN_STORE = "PagamentoCassa";
	static readonly DELIVERY_MODE_IN_STORE = "RitiroInNegozio";

	/** The labels of the cart's requests begin with this word, as in "cart:reload". */
	prefixNetwork = "cart";
	/** The id of the user whose cart it is. */
	owner: string | undefined;
	/** When the cart was last read from the shop, in milliseconds. */
	readAt = 0;
	/** Whether the guest's cart has no lines, so that a sign-in has nothing to merge. */
	isGuestCartEmpty = false;
	/**
	 * Products that the customer has just added. They aren't among the lines yet. When one can't be
	 * added, its quantity becomes 0.
	 */
	readonly added = new Set<CartEntry>();
	turns = new Turns();
	/** Looks for the cart again after a failure. */
	readonly catchUp = new CatchUp(() => this.retrieveOrCreateRemoteCart());
	#search: FoundCart | undefined;

	declare entries: CartEntries;
	declare productDiscounts: PromoDiscounts;
	declare orderDiscounts: PromoDiscounts;
	/** The delivery methods on offer. */
	declare deliveryMethods: CartDeliveryMethods;
	declare paymentMethods: CartPaymentMethods;
	declare coupon: CartCoupon;
	/** Copies of the lines and the coupon that `reset` removed. The report of a purchase needs them. */
	declare cleared: Map<string, unknown>;
	/** The gift cards that pay for the cart. */
	declare giftCards: CartGiftCards;
	declare shippingAddress: CartAddress;
	declare billingAddress: CartAddress;
	/** The delivery method that the customer has chosen. */
	declare deliveryMethod: CartDeliveryMethod;
	declare authorization: CartAuthorization;

	override get idAttribute(): string {
		return "code";
	}

	override get contentNames(): string[] {
		return ["code", "guid"];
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

	/** The code of the cart in the shop's URLs. For a guest it is the guid, which can't be guessed. */
	getCode(): string | undefined {
		return this.get(context.auth.isLoggedIn() ? "code" : "guid") ?? undefined;
	}

	override isEmpty(): boolean {
		return this.entries.length === 0;
	}

	/** The answer to a change can lack the cart, or its lines. Then the cart stays as it is. */
	override parse(
		answer: Attributes | Attributes[],
		options?: { customAction?: string },
	): Attributes {
		const parsed = super.parse([answer].flat()[0] ?? {}, options);
		const record: Attributes = {
			...parsed,
			...readTexts(pick(parsed, "code", "guid")),
		};
		const isPart = options?.customAction && !record.entries;
		return isPart || isEmpty(record) ? {} : parseCart(this, record);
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

	/** Empties the cart on this device alone. `delete` removes it at the shop. */
	override destroy(options?: Backbone.ModelDestroyOptions): false {
		this.reset(options);
		return false;
	}

	/** Empties the parts of the cart. `getClearedData` still gives the lines and the coupon. */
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

	/** Empties the cart and its attributes on this device. Afterwards `isNew` is true. */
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

	/** A copy for a payment, with the same line records. */
	override clone(): this {
		return copyCart(this) as this;
	}

	/** For a sign-out: empties the cart. The next user's requests don't wait for the requests that are still running. */
	leave(): this {
		this.turns = new Turns();
		this.catchUp.end();
		this.added.clear();
		this.clear().flushClearedData();
		// Backbone also keeps the values from before the last change. An empty change removes them.
		for (const address of [this.shippingAddress, this.billingAddress])
			address.set({});
		forgetGuestStore();
		forgetFilledCart();
		return this;
	}

	setClearedData(name: string, value: unknown): void {
		this.cleared.set(name, value);
	}

	getClearedData(name: string): unknown {
		return this.cleared.get(name);
	}

	/** Removes the copy with this name, or all copies. */
	flushClearedData(name?: string): void {
		if (typeof name === "string") this.cleared.delete(name);
		else this.cleared.clear();
	}

	/** Deletes the cart at the shop, and finds or creates another one. */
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

	/** Calls back with the code of the user's cart, or with null when there is no cart yet. */
	retrieveCartCodeFromUser(done: Callback<string | null>): void {
		callBack(askForCart(this), done);
	}

	/** Keeps the code of a guest's cart on the device, by default the code of this cart. A customer's code isn't kept. */
	saveCartCodeToUser(...args: Optional<string, Callback>): void {
		const [code = this.getCode(), done] = readOptional(args);
		keepGuestCart(code);
		done();
	}

	/** Finds the user's cart, or creates one. Calls during a running search get the result of that search. */
	retrieveOrCreateRemoteCart(
		done?: (error: unknown, cart: this) => void,
	): void {
		callBack(this.#findOnce(), (error) => done?.(error, this));
	}

	createNewRemoteCart(done?: Callback): void {
		const work = this.turns.take(async () => {
			await createCart(this);
		});
		callBack(work, done);
	}

	/** Reads the cart from the shop again. */
	reload(...args: Optional<object, Callback>): void {
		const [options, done] = readOptional(args);
		callBack(
			this.turns.take(() => readCart(this, options)),
			done,
		);
	}

	/**
	 * Merges the guest's cart into the customer's, after a sign-in. If the merge fails, the promise
	 * is fulfilled all the same, and the app tries the merge again later.
	 */
	async migrateCartFromAnonymousToLoggedUser(): Promise<void> {
		if (!context.auth.isLoggedIn())
			throw new Error(l("CART->MIGRATE_SIGIN_ERROR"));
		const work = this.#findOnce().catch(() => {});
		if (!this.isGuestCartEmpty) await work;
	}

	useFidelityDiscount(discount: FidelityDiscount, done?: Callback): void {
		callBack(useFidelityDiscount(this, discount), done);
	}

	/** Changes the quantity of a line by `change`, 1 by default. If the new quantity is below 1, the line is removed. */
	addQuantityToEntry(
		entryNumber: number | undefined,
		...args: QuantityArguments
	): void {
		const [change = 1, done] = readOptional(args);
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

	getDeliveryMethod(): CartDeliveryMethod {
		return this.deliveryMethod;
	}

	/** Applies a coupon. Without a code, it removes the applied one. */
	toggleCoupon(...args: Optional<string, Callback<unknown>>): void {
		const [code, done] = readOptional(args);
		callBack(toggleCoupon(this, code), done);
	}

	/** Whether a coupon has lowered the price. A cart with a coupon has no promotions and no loyalty discount. */
	hasAppliedCoupon(): boolean {
		const { totalFidelity, productDiscounts } = this.attributes;
		return (
			!this.coupon.isEmpty() &&
			!this.hasPromotions() &&
			!amountOf(totalFidelity) &&
			amountOf(productDiscounts) > 0
		);
	}

	/** `eventName` is the analytics event that is raised. It can be left out, and so can the product. */
	addProduct(
		sku: string,
		quantity: number,
		eventName: ProductEvent | "" | Callback<CartEntry>,
		...args: Optional<AddedProduct, Callback<CartEntry>>
	): void {
		if (typeof eventName === "function") {
			this.addProduct(sku, quantity, "product_add_to_cart", null, eventName);
			return;
		}
		const [product, done] = readOptional(args);
		rememberSearch(product);
		const added = create("CartEntry", { product: { code: sku }, quantity });
		this.added.add(added);
		const work = addLine(this, { code: sku, quantity })
			.catch((failure) => {
				added.set({ quantity: 0 });
				throw failure;
			})
			.finally(() => this.added.delete(added))
			.then((line) => {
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
				const amount = line.get("amount") ?? order.amount;
				const paramValue = `${amount}${line.basePrice.get("currency")}`;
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

	changeAddressByType(
		type: AddressType,
		...[address, ...args]: AddressArguments
	): void {
		const [options, done] = readOptional(args);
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

	/** `method` is a delivery method or its code. */
	changeDeliveryMethod(
		method: CartDeliveryMethod | string,
		...args: Optional<ChangeOptions, Callback>
	): void {
		const [options, done] = readOptional(args);
		const code = typeof method === "string" ? method : String(method.id);
		callBack(changeDelivery(this, code, options), done);
	}

	/** Sets the store where the customer collects the order. */
	setStoreAddress(store: Store, done?: Callback<Address>): void {
		callBack(collectInStore(this, store), done);
	}

	prepareCheckoutAnalyticsData() {
		return reportCart(this);
	}

	/** Calls back with the signed fields of the cart that the card gateway asks for. */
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

	/** Asks the shop to add a missing invoice address. It never fails, because the payment can go on without one. */
	repairPaymentAddress(done: () => void): void {
		const work = this.turns.take(() =>
			request((handlers) =>
				this.fetch({ customAction: "repairPaymentAddress", ...handlers }),
			),
		);
		callBack(work, () => done());
	}

	/** Fails when a line can't be bought any more. The lines that are sold out are marked. */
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

	/** Whether every line is a gift card, which is sent by email. */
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

	/** The sum of the unit prices of the gift cards. The quantities of the lines don't count. */
	getGiftcardsTotal(): number {
		return this.entries
			.filter((line) => line.isGiftcard())
			.reduce(
				(sum, line) => safeMathOperation(sum, line.getUnitSellingPrice() ?? 0),
				0,
			);
	}

	#findOnce(): Promise<void> {
		const user = getUserId();
		if (this.#search?.user !== user) this.#search = this.#beginSearch(user);
		return this.#search.found;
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

/**
 * Remembers the search by which the customer found the product. The report of a purchase to the
 * search service names it.
 */
function rememberSearch(product?: AddedProduct | null): void {
	const index = product?.get("algoliaIndexUsed");
	const query = product?.get("algoliaQueryID");
	if (!index || !query) return;
	context.cache.set("lastAlgoliaIndexUsed", index);
	context.cache.set("lastAlgoliaQueryID", query);
}

/** Throws the failure again, unless the app itself has stopped the search. */
function ignoreAbort(failure: Failure): void {
	if (failure.statusText !== "abort") throw failure;
}
