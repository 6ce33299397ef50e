import context from "ambientbox";
import { create } from "classbin";
import type { ModelArguments } from "modelbase";
import type Cart from "../cart/Cart";
import type CartCoupon from "../cart/CartCoupon";
import type CartGiftCards from "../cart/CartGiftCards";
import type { Purchase } from "../cart/Purchase";
import { amountOf } from "../core/helpers/money";
import CoreModel, {
	type Attributes,
	type CoreModelOptions,
} from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import { replaceAttributes } from "../core/records/replaceAttributes";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";
import type PromoDiscounts from "../products/PromoDiscounts";
import type GuestUser from "./GuestUser";
import type { PlaceOrderAttributes } from "./PlaceOrderAttributes";
import {
	CREDIT_CARD,
	findMethod,
	GIFT_CARD,
	PAID_BY_WALLET,
} from "./payment/methods";

interface PlaceOrderOptions extends CoreModelOptions {
	/** The cart that is bought. */
	cart?: Cart;
	/** The guest who buys it. */
	guestUser?: GuestUser | null;
}

/** The order for a cart. `save` places the order, and `fetch` reads the shop's confirmation. */
export default class PlaceOrder
	extends CoreModel<PlaceOrderAttributes>
	implements Purchase
{
	static readonly PAYMENT_METHOD_CREDITCARD = CREDIT_CARD.code;
	static readonly PAYMENT_METHOD_GIFTCARD = GIFT_CARD.code;
	static readonly PAYMENT_METHOD_BRAINTREE_PAYPAL = PAID_BY_WALLET.code;

	readonly cart: Cart;
	readonly guestUser: GuestUser | null;
	declare productDiscounts: PromoDiscounts;
	declare orderDiscounts: PromoDiscounts;
	declare coupon: CartCoupon;
	/** The gift cards that paid. */
	declare giftCards: CartGiftCards;

	constructor(
		...args: ModelArguments<PlaceOrderAttributes, PlaceOrderOptions>
	) {
		super(...args);
		const { cart, guestUser = null } = this.options as PlaceOrderOptions;
		if (!cart) throw new Error("Cannot place an order without a cart");
		this.cart = cart;
		this.guestUser = guestUser;
	}

	override onInit(): void {
		this.initSubCollections();
	}

	initSubCollections(): this {
		const own = { parent: this };
		this.productDiscounts ??= create("PromoDiscounts");
		this.orderDiscounts ??= create("PromoDiscounts");
		this.coupon ??= create("CartCoupon", {}, own);
		this.giftCards ??= create("CartGiftCards", [], own);
		return this;
	}

	override url(): string {
		return `${this.cart.url()}/checkout`;
	}

	/** The customer's id proves that the order belongs to this customer. */
	override params(): Record<string, unknown> {
		const { auth, user } = context;
		if (auth.isLoggedIn() && user) return { id_token: user.get("customerId") };
		if (this.guestUser) return { id_token: this.guestUser.get("customerID") };
		return {};
	}

	override sync(
		method: SyncMethod,
		model: this,
		options?: SyncOptions,
	): JQueryXHR {
		const { code, paymentMethodCode = "" } = this.attributes;
		const url =
			method === "read"
				? this.composeBaseURL() +
					path`/users/${getUserId()}/orders/${code}/orderconfirmation`
				: this.url() + (findMethod(paymentMethodCode)?.place ?? "");
		return super.sync(method, model, { ...options, url });
	}

	/** Fills the discounts, the coupon and the gift cards of the order, and returns the rest as attributes. */
	override parse(answer: Attributes, options?: unknown): Attributes {
		const parsed = super.parse(answer, options);
		const order = parsed?.order;
		if (!order) return parsed;
		const {
			entries,
			productDiscountDetails,
			orderDiscountDetails,
			appliedVouchers,
			...record
		} = order;
		const parse = { parse: true };
		this.productDiscounts.reset(readRecords(productDiscountDetails), parse);
		this.orderDiscounts.reset(readRecords(orderDiscountDetails), parse);
		replaceAttributes(this.coupon, readRecords(appliedVouchers)[0] ?? {});
		this.giftCards.reset(readRecords(order.giftcards));
		const paymentMode =
			order.paymentMode?.code || PlaceOrder.PAYMENT_METHOD_CREDITCARD;
		return {
			...record,
			...(entries && { entries: readRecords(entries) }),
			paymentMode,
		};
	}

	/** The customer's email address. The shop may send it with a number in front: "7|giulia@…". */
	getUserEmail(): string | null {
		const uid = this.get("user")?.uid;
		if (!uid) return null;
		return uid.includes("|") ? (uid.split("|")[1] ?? "") : uid;
	}

	isPromoEngineEnabled(): boolean {
		return this.get("promoEngineEnabled") ?? false;
	}

	hasPromotions(): boolean {
		return this.getPromoNumber() > 0;
	}

	/** Looks at the discount, because a confirmed order doesn't always name the coupon. */
	hasAppliedCoupon(): boolean {
		const { totalFidelity, productDiscounts } = this.attributes;
		return (
			!this.hasPromotions() &&
			!amountOf(totalFidelity) &&
			amountOf(productDiscounts) > 0
		);
	}

	getPromoNumber(): number {
		if (!this.isPromoEngineEnabled()) return 0;
		return this.productDiscounts.length + this.orderDiscounts.length;
	}

	/** Whether the order holds gift cards alone, so that no parcel is sent. */
	isDigitalCart(): boolean {
		const lines = this.get("entries") ?? [];
		return lines.every(({ product }) => product?.giftcard === true);
	}

	/** Whether gift cards paid a part, and another method the rest. */
	hasMultiplePayments(): boolean {
		const { paymentMode, giftcards } = this.attributes;
		const isGiftCard = paymentMode === PlaceOrder.PAYMENT_METHOD_GIFTCARD;
		return !isGiftCard && Boolean(giftcards?.length);
	}
}
